/*
 * Draws the given text in an italic face with the glow's halo, cut off after two lines; sizes and
 * color follow the spreads so that they win.
 */
import { StyleSheet } from "react-native";
import { glowHalo, homeOnGlow } from "../../ui/glow/glow";
import { Text } from "../../ui/text";
import { italicFace } from "../../ui/typefaces";

/** The line under the title of the user's pages. */
export const Subtitle = ({ text }: { text: string }) => (
  <Text numberOfLines={2} style={styles.subtitle}>
    {text}
  </Text>
);

const styles = StyleSheet.create({
  subtitle: {
    ...italicFace(),
    ...glowHalo,
    flexShrink: 1,
    fontSize: 15,
    lineHeight: 20,
    color: homeOnGlow.ink,
  },
});
