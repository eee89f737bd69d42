import { StyleSheet, View } from "react-native";
import { homeOnGlow } from "../../../ui/glow/glow";
import { glowLook, glowText } from "../../../ui/glow/glow-look";
import { Text } from "../../../ui/text";
import { bannerCopy, resultCue } from "../../core/battle-copy";
import type { Battle } from "../../core/clients/battles-client";
import { RoomMark } from "../../core/look/RoomMark";
import { NameLine } from "../../core/people/NameLine";

/** How a fight ended, and what the user gets out of it. */
export function ResultBlock({ battle }: { battle: Battle }) {
  const { challenger_id, challenger_name, opponent_id, opponent_name, fight } = battle;
  const { you_side, you_raised, your_diamonds } = fight;
  const winner = fight.result === "draw" ? null : fight.winner_id;
  const cue = resultCue(battle);
  return (
    <View style={glowLook.card}>
      <RoomMark label="Locked" tone="live" />
      <Text role="heading" style={glowText.headline}>
        {bannerCopy(battle)}
      </Text>
      <View style={styles.scores}>
        <Score
          name={challenger_name}
          count={fight.challenger_count}
          isYou={you_side === "challenger"}
          hasWon={winner === challenger_id}
        />
        <Score
          name={opponent_name}
          count={fight.opponent_count}
          isYou={you_side === "opponent"}
          hasWon={winner === opponent_id}
        />
      </View>
      {(you_raised > 0 || your_diamonds > 0) && (
        <Text style={glowText.line}>
          {`You receive ${your_diamonds} ${your_diamonds === 1 ? "volt" : "volts"}.`}
        </Text>
      )}
      {cue !== "" && <Text style={glowText.line}>{cue}</Text>}
      <Text style={glowText.lede}>The zone stays up until the hosts leave.</Text>
    </View>
  );
}

interface ScoreProps {
  name: string;
  count: number;
  isYou: boolean;
  hasWon: boolean;
}

const Score = ({ name, count, isYou, hasWon }: ScoreProps) => (
  <View collapsable={false} style={[styles.score, hasWon && styles.won]}>
    <NameLine name={name} isYou={isYou} style={[styles.name, hasWon && styles.winner]} />
    <Text style={styles.count}>{count}</Text>
  </View>
);

const styles = StyleSheet.create({
  scores: { flexDirection: "row", gap: 10 },
  score: {
    flex: 1,
    minWidth: 0,
    gap: 4,
    paddingHorizontal: 8,
    paddingVertical: 12,
    borderWidth: 1,
    borderRadius: 18,
    borderColor: homeOnGlow.chipLine,
    backgroundColor: homeOnGlow.chip,
  },
  won: { borderColor: homeOnGlow.ink },
  name: { ...glowText.label, color: homeOnGlow.muted },
  winner: { color: homeOnGlow.ink },
  count: { ...glowText.headline, fontVariant: ["tabular-nums"] },
});
