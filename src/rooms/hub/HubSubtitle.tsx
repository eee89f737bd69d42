import { StyleSheet } from "react-native";
import { homeOnGlow } from "../../ui/glow/glow";
import { glowText } from "../../ui/glow/glow-look";
import { italicFace } from "../../ui/look/typefaces";
import { Text } from "../../ui/text";

/** One text: on a phone of 320 points, or in large letters, it breaks between its last words. */
export const HubSubtitle = () => (
  <Text style={styles.line}>
    <Text style={styles.word}>join</Text>
    <Text style={styles.dot}> • </Text>
    {"Shared Spaces &\u00a0Finds"}
  </Text>
);

const styles = StyleSheet.create({
  word: { ...italicFace(), fontSize: 15, textTransform: "none", color: homeOnGlow.ink },
  dot: { color: "#FB923C" },
  line: {
    ...glowText.caption,
    ...glowText.capitals,
    flexShrink: 1,
    // Small enough for one line beside two buttons on a phone of 360 points.
    fontSize: 10.5,
    letterSpacing: 0,
    lineHeight: 20,
    color: "#FDBA74",
  },
});
