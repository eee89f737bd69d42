import { StyleSheet, View } from "react-native";
import { type Store, useStore } from "../../../platform/store";
import { GlowButton } from "../../../ui/glow/GlowButton";
import { Text } from "../../../ui/text";
import type { Battle } from "../../core/battles-client";
import { allowCamera } from "../../core/fight-media";
import { stan, stanType } from "../../core/look/stan";
import type { PoseSight } from "../../detect/eyes/sight";
import { NO_GRANT } from "../../detect/eyes/watch-camera";
import { areBothHere, isFighter } from "./fight-facts";
import { isToldElsewhere, stageCue } from "./stage-cue";
import { useStartClock } from "./use-start-clock";

interface CueLineProps {
  battle: Battle;
  sight: Store<PoseSight>;
}

/** Where the fight stands, or what the user is to do about it. */
export function CueLine({ battle, sight: store }: CueLineProps) {
  const sight = useStore(store);
  const { fight_type: fightType, fight } = battle;
  const cue = stageCue({
    phase: fight.phase,
    isFighter: isFighter(battle),
    ...useStartClock(battle),
    fightType,
    areBothHere: areBothHere(battle),
    sight,
  });
  if (!cue.text || isToldElsewhere(cue, fightType, sight)) return null;
  if (cue.text === NO_GRANT) {
    return <GlowButton tone="bright" label={cue.text} onPress={() => void allowCamera()} />;
  }
  return (
    <View style={styles.line}>
      {fight.phase !== "live" && <View style={[styles.lamp, cue.isGood && styles.good]} />}
      <Text role="status" aria-live="polite" style={styles.text}>
        {cue.text}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  line: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: 8,
    alignSelf: "center",
    paddingHorizontal: 14,
    paddingVertical: 8,
    borderRadius: 16,
    backgroundColor: "rgba(0,0,0,0.55)",
  },
  lamp: { width: 10, height: 10, borderRadius: 5, backgroundColor: stan.formBad },
  good: { backgroundColor: stan.formOk },
  text: { ...stanType("500"), flexShrink: 1, color: stan.ink, fontSize: 16, lineHeight: 20 },
});
