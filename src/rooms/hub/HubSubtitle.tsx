import { StyleSheet } from "react-native";
import { homeOnGlow } from "../../ui/glow/glow";
import { glowText } from "../../ui/glow/glow-look";
import { italicFace } from "../../ui/look/typefaces";
import { Text } from "../../ui/text";

/** One text: on a narrow phone it breaks between its last words. */
export const HubSubtitle = () => (
  <Text style={styles.line}>
    <Text style={styles.word}>join</Text>
    <Text style={styles.dot}> • </Text>
    {"Shared Spaces &\u00a0Finds"}
  </Text>
);

const styles = StyleSheet.create({
  word: { ...italicFace(), fontSize: 15, textTransform: "none", color: homeOnGlow.ink },
  dot: { fontSize: 15, color: "#FB923C" },
  line: {
    ...glowText.caption,
    ...glowText.capitals,
    flexShrink: 1,
    lineHeight: 20,
    color: "#FDBA74",
  },
});
