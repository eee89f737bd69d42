import { View } from "react-native";
import { glowLook, glowText } from "../../../../ui/glow/glow-look";
import { Text } from "../../../../ui/text";
import { RoomMark } from "../../../core/look/RoomMark";

/** What the user wanted to do in a fight, and couldn't; nothing without an error. */
export function FailedNote({ error }: { error: string }) {
  if (!error) return null;
  return (
    <View aria-live="polite" style={glowLook.card}>
      <RoomMark label="Failed" tone="failed" />
      <Text style={glowText.title}>That didn't finish</Text>
      <Text role="alert" numberOfLines={MOST_LINES} style={glowText.line}>
        {error}
      </Text>
    </View>
  );
}

/** A server's whole log would push the rest out of sight. */
const MOST_LINES = 4;
