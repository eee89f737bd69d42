import { View } from "react-native";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { Text } from "../../ui/text";

/** Says below a message what has become of it. */
export const Note = ({ text }: { text: string }) => (
  <View style={glowLook.tag}>
    <Text style={glowText.caption}>{text}</Text>
  </View>
);
