import { StyleSheet } from "react-native";
import { italicFace } from "../look/typefaces";
import { Text } from "../text";
import { homeOnGlow } from "./glow";

/** The line under the title of a page that is about the user. */
export const Subtitle = ({ text }: { text: string }) => (
  <Text numberOfLines={2} style={styles.subtitle}>
    {text}
  </Text>
);

const styles = StyleSheet.create({
  subtitle: {
    ...italicFace(),
    flexShrink: 1,
    fontSize: 15,
    lineHeight: 20,
    color: homeOnGlow.ink,
  },
});
