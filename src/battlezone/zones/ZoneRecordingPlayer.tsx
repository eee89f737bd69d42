import { View } from "react-native";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { Text } from "../../ui/text";
import type { ZoneRecording } from "../fighters/zone-recording";

/** A private zone as it was recorded. The player isn't built yet: a plate stands in its place. */
export function ZoneRecordingPlayer(_: { recording: ZoneRecording }) {
  return (
    <View style={glowLook.plate}>
      <Text style={glowText.line}>Zone recording</Text>
      <Text style={glowText.caption}>It can't be played yet.</Text>
    </View>
  );
}
