import { StyleSheet } from "react-native";
import { type Store, useStore, useStoreText } from "../../../platform/store";
import { Text } from "../../../ui/text";
import type { Battle } from "../../core/clients/battles-client";
import { stan, stanType } from "../../core/look/stan";
import type { PoseSight } from "../../detect/detection";
import { isFighter } from "./fight-facts";
import { LiveScore } from "./LiveScore";
import { scorePlates } from "./score-plates";

interface FightScoreProps {
  battle: Battle;
  /** The reps that the phone has counted. */
  count: Store<number>;
  sight: Store<PoseSight>;
}

export function FightScore({ battle, count, sight }: FightScoreProps) {
  const { phase } = battle.fight;
  return (
    <>
      <LiveScore {...scorePlates(battle, useStore(count))} />
      {isFighter(battle) && (phase === "check" || phase === "live") && <FrameLine sight={sight} />}
    </>
  );
}

/** Shows that the camera is being read. */
const FrameLine = ({ sight }: Pick<FightScoreProps, "sight">) => (
  <Text aria-hidden style={styles.frames}>
    {useStoreText(sight, ({ frameNumber }) => `Frame ${frameNumber}`)}
  </Text>
);

const styles = StyleSheet.create({
  frames: {
    ...stanType("400"),
    alignSelf: "center",
    color: stan.soft,
    fontSize: 12,
    lineHeight: 16,
    fontVariant: ["tabular-nums"],
  },
});
