import { StyleSheet, View } from "react-native";
import { homeOnGlow } from "../../../ui/glow/glow";
import { glowLook } from "../../../ui/glow/glow-look";
import { Text } from "../../../ui/text";
import { stanType } from "../../core/look/stan";

interface CountdownProps {
  value: string;
  /** What a screen reader says of it. */
  label: string;
  caption?: string;
}

/** A number that everybody waits for. */
export const Countdown = ({ value, label, caption }: CountdownProps) => (
  <View accessible role="status" aria-live="polite" aria-label={label} style={styles.middle}>
    <Text aria-hidden style={styles.value}>
      {value}
    </Text>
    {caption && (
      <Text aria-hidden style={styles.caption}>
        {caption}
      </Text>
    )}
  </View>
);

const styles = StyleSheet.create({
  middle: { ...glowLook.plate, alignSelf: "center", alignItems: "center" },
  value: {
    ...stanType("500"),
    fontSize: 64,
    lineHeight: 72,
    fontVariant: ["tabular-nums"],
    color: homeOnGlow.ink,
  },
  caption: { ...stanType("500"), fontSize: 16, lineHeight: 20, color: homeOnGlow.muted },
});
