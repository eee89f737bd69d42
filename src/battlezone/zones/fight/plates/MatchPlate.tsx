import type { ReactNode } from "react";
import { StyleSheet } from "react-native";
import { homeOnGlow } from "../../../../ui/glow/glow";
import { glowText } from "../../../../ui/glow/glow-look";
import { Text } from "../../../../ui/text";
import type { ZoneMatch } from "../../../core/clients/zone-fights-client";
import { stanType } from "../../../core/look/stan";
import { FightCue, type FightCueProps } from "./FightCue";
import { FightPlate } from "./FightPlate";
import { plateWords } from "./plate-words";

interface MatchPlateProps extends FightCueProps {
  /** It counts down, or is live. */
  match: ZoneMatch;
  /** The server's time in ms. */
  serverNow: number;
  /** Stands beside the rest. */
  tools?: ReactNode;
}

/** A fight that is about to start, or under way. */
export function MatchPlate({ match, serverNow, tools, ...cue }: MatchPlateProps) {
  const { label, news, large, ask } = plateWords(match, cue.game, serverNow);
  return (
    <FightPlate {...{ label, news, tools }} stake={match.stake}>
      {large && (
        <Text aria-hidden style={styles.large}>
          {large}
        </Text>
      )}
      {ask ? (
        <Text aria-hidden style={glowText.title}>
          {ask}
        </Text>
      ) : null}
      <FightCue {...cue} />
    </FightPlate>
  );
}

const styles = StyleSheet.create({
  large: {
    ...stanType("500"),
    color: homeOnGlow.ink,
    fontSize: 56,
    lineHeight: 62,
    // The plate keeps its width while it counts.
    fontVariant: ["tabular-nums"],
  },
});
