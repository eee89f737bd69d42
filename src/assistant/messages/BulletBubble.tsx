import { StyleSheet, View } from "react-native";
import { Text } from "../../ui/text";
import { linkRuns } from "../reply/link-runs";
import { bubble } from "./bubble";
import { LinkedText } from "./LinkedText";

interface BulletBubbleProps {
  intro?: string;
  lines: readonly string[];
}

export const BulletBubble = ({ intro, lines }: BulletBubbleProps) => (
  <View style={[bubble.theirs, styles.bubble]}>
    {intro ? <LinkedText runs={linkRuns(intro)} /> : null}
    {lines.map((line, at) => (
      // biome-ignore lint/suspicious/noArrayIndexKey: two lines can read alike
      <View key={at} style={styles.line}>
        {/* A letter, so that it grows with the text and stays level with it. */}
        <Text aria-hidden style={bubble.text}>
          •
        </Text>
        <LinkedText runs={linkRuns(line)} style={styles.text} />
      </View>
    ))}
  </View>
);

const styles = StyleSheet.create({
  bubble: { gap: 6 },
  line: { flexDirection: "row", gap: 8 },
  text: { ...StyleSheet.flatten(bubble.text), flexShrink: 1 },
});
