import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { GlowButton } from "../../ui/glow/GlowButton";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { Text } from "../../ui/text";
import { weekDayClock } from "../../words/week-day-clock";
import { statusSentence } from "../core/battle-copy";
import type { Battle } from "../core/clients/battles-client";
import { shortLength } from "../core/fight-length";
import { initials } from "../core/initials";
import { fightLabel } from "../core/lifts";
import { Fact, factRow } from "../core/look/Fact";
import { RoomMark } from "../core/look/RoomMark";
import { stan, stanType } from "../core/look/stan";
import { useSecondsLeft } from "../core/use-seconds-left";

interface BattleCardProps {
  battle: Battle;
  /** It is being opened. */
  isBusy: boolean;
  /** Another one is. */
  isClosed: boolean;
  onWatch: (battle: Battle) => void;
}

/** One fight of the list. Its clocks tick here, so that the list isn't drawn for them. */
export const BattleCard = memo(function BattleCard(props: BattleCardProps) {
  const { battle, isBusy, isClosed, onWatch } = props;
  const { challenger_name, opponent_name, starts_at, length_minutes, fight } = battle;
  const toStart = useSecondsLeft(starts_at, battle.countdown_seconds);
  const left = useSecondsLeft(fight.clock_ends_at, fight.clock_seconds, fight.phase === "live");
  const hasEnded = battle.status === "ended";
  const pair = `${challenger_name} and ${opponent_name}`;
  return (
    <View style={glowLook.card}>
      <RoomMark label={hasEnded ? "Ended" : "Open"} tone={hasEnded ? "quiet" : "live"} />
      <View style={styles.pair}>
        <Face name={challenger_name} />
        <Text style={glowText.caption}>vs</Text>
        <Face name={opponent_name} />
      </View>
      <Text style={styles.sentence}>{statusSentence(battle, toStart, left)}</Text>
      {battle.you_were_notified && <Text style={glowText.caption}>your follow is on</Text>}
      <View style={factRow}>
        <Fact name="Exercise" value={fightLabel(battle.fight_type)} />
        <Fact name="Duration" value={shortLength(length_minutes)} />
        <Fact name={hasEnded ? "Ended" : "Starts"} value={weekDayClock(starts_at)} />
      </View>
      <GlowButton
        large
        tone="bright"
        label={isBusy ? "Opening" : hasEnded ? "see the result" : "enter stage"}
        aria-label={hasEnded ? `See the result of ${pair}` : `Watch ${pair}`}
        aria-busy={isBusy}
        disabled={isBusy || isClosed}
        onPress={() => onWatch(battle)}
      />
    </View>
  );
});

const Face = ({ name }: { name: string }) => (
  <View accessible aria-label={name.trim()} style={styles.fighter}>
    <View style={styles.face}>
      <Text style={styles.initials}>{initials(name)}</Text>
    </View>
    <Text numberOfLines={2} style={styles.name}>
      {name.trim()}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  pair: { flexDirection: "row", alignItems: "center", justifyContent: "center", gap: 16 },
  fighter: { flex: 1, alignItems: "center", gap: 6 },
  face: {
    alignItems: "center",
    justifyContent: "center",
    width: 72,
    height: 72,
    borderRadius: 24,
    backgroundColor: stan.page,
  },
  initials: { ...stanType("500"), color: stan.ink, fontSize: 26 },
  name: { ...glowText.label, textAlign: "center" },
  sentence: { ...glowText.line, textAlign: "center" },
});
