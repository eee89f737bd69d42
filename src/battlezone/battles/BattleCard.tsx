import { memo } from "react";
import { StyleSheet, View } from "react-native";
import { GlowButton } from "../../ui/glow/GlowButton";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { icons } from "../../ui/icons";
import { Text } from "../../ui/text";
import { useNow } from "../../ui/use-now";
import { weekDayClock } from "../../words/week-day-clock";
import { statusSentence } from "../core/battle-copy";
import type { Battle } from "../core/clients/battles-client";
import { fightLabel } from "../core/lifts";
import { FightFacts } from "../core/look/FightFacts";
import { RoomMark } from "../core/look/RoomMark";
import { Face } from "../core/people/Face";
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
  const { challenger_name, opponent_name, starts_at, fight } = battle;
  const toStart = useSecondsLeft(starts_at, battle.countdown_seconds);
  const left = useSecondsLeft(fight.clock_ends_at, fight.clock_seconds, fight.phase === "live");
  const hasEnded = battle.status === "ended";
  const pair = `${challenger_name} and ${opponent_name}`;
  const sentence = statusSentence(battle, toStart, left);
  const when = weekDayClock(starts_at, useNow());
  return (
    <View
      role="group"
      aria-label={`${pair}. ${fightLabel(battle.fight_type)}. ${sentence} ${when}.`}
      style={glowLook.card}
    >
      <RoomMark label={hasEnded ? "Ended" : "Open"} tone="live" icon={icons.swords} />
      <View style={styles.pair}>
        <Fighter name={challenger_name} />
        <Text style={glowText.caption}>vs</Text>
        <Fighter name={opponent_name} />
      </View>
      <Text style={styles.sentence}>{sentence}</Text>
      {battle.you_were_notified && <Text style={glowText.caption}>your follow is on</Text>}
      <FightFacts fight={battle} time={{ label: hasEnded ? "Ended" : "Starts", value: when }} />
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

const Fighter = ({ name }: { name: string }) => (
  <View accessible aria-label={name.trim()} style={styles.fighter}>
    <Face name={name} size={72} style={styles.face} />
    <Text numberOfLines={2} style={styles.name}>
      {name.trim()}
    </Text>
  </View>
);

const styles = StyleSheet.create({
  pair: { flexDirection: "row", alignItems: "center", justifyContent: "center", gap: 16 },
  fighter: { flex: 1, alignItems: "center", gap: 6 },
  face: { borderRadius: 24 },
  name: { ...glowText.label, textAlign: "center" },
  sentence: { ...glowText.line, textAlign: "center" },
});
