import { View } from "react-native";
import { glowLook, glowText } from "../../../../ui/glow/glow-look";
import { Text } from "../../../../ui/text";
import { RoomMark } from "../../../core/look/RoomMark";

const NOTES = {
  unloaded: {
    mark: "Failed",
    tone: "failed",
    title: "Fight didn't load",
    text: "It tries again.",
  },
  dropped: {
    mark: "Dropped",
    tone: "quiet",
    title: "Fight dropped",
    text: "Both stakes are back.",
  },
  alone: {
    mark: "Waiting",
    tone: "quiet",
    title: "Waiting for someone",
    text: "A challenge needs one more person.",
  },
} as const;

/** Stands in the place of a fight, and says why there is none. */
export function FightNote({ about }: { about: keyof typeof NOTES }) {
  const { mark, tone, title, text } = NOTES[about];
  return (
    <View style={glowLook.card}>
      <RoomMark label={mark} tone={tone} />
      <Text style={glowText.headline}>{title}</Text>
      <Text style={glowText.line}>{text}</Text>
    </View>
  );
}
