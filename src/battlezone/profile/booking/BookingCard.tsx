import type { ReactNode } from "react";
import { View } from "react-native";
import { glowLook, glowText } from "../../../ui/glow/glow-look";
import { icons } from "../../../ui/icons";
import { Text } from "../../../ui/text";
import { FightFacts } from "../../core/look/FightFacts";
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
      <RoomMark label={status} tone="live" icon={icons.swords} />
      <FighterPair
        left={{ name: fight.challenger_name, isYou: fight.you_challenged }}
        right={{ name: fight.opponent_name, isYou: !fight.you_challenged }}
      />
      {said && <Text style={glowText.line}>{said}</Text>}
      <FightFacts fight={fight} time={time} />
      {children}
    </View>
  );
}
