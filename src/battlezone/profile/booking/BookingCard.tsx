import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { glowLook, glowText } from "../../../ui/glow/glow-look";
import { Text } from "../../../ui/text";
import { shortLength } from "../../core/fight-length";
import { fightLabel } from "../../core/lifts";
import { Fact, factRow } from "../../core/look/Fact";
import { RoomMark } from "../../core/look/RoomMark";
import type { BookingBlock, BookingRequest } from "./bookings-client";
import { FighterPair } from "./FighterPair";

interface BookingCardProps {
  fight: BookingRequest | BookingBlock;
  /** How it stands, in a word or two. */
  status: string;
  /** The same in a sentence. */
  said?: string;
  time: { label: string; value: string };
  /** What follows from it, and what can be done. */
  children?: ReactNode;
}

/** A challenge or a booked fight, with both of its sides. */
export function BookingCard({ fight, status, said, time, children }: BookingCardProps) {
  return (
    <View style={glowLook.card}>
      <RoomMark label={status} tone="live" />
      <FighterPair
        left={{ name: fight.challenger_name, isYou: fight.you_challenged }}
        right={{ name: fight.opponent_name, isYou: !fight.you_challenged }}
      />
      {said && <Text style={glowText.line}>{said}</Text>}
      <View style={styles.lift}>
        <Fact name="Exercise" value={fightLabel(fight.fight_type)} />
        <Text style={[glowText.caption, glowLook.badge]}>Rep battle</Text>
      </View>
      <View style={factRow}>
        <Fact name="Duration" value={shortLength(fight.length_minutes)} />
        <Fact name={time.label} value={time.value} />
      </View>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({
  lift: { flexDirection: "row", alignItems: "center", gap: 12 },
});
