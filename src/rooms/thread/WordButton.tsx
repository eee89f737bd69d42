import type { ComponentProps } from "react";
import { StyleSheet } from "react-native";
import { CalmButton } from "../../ui/CalmButton";
import { glowText } from "../../ui/glow/glow-look";
import { Text } from "../../ui/text";

interface WordButtonProps extends Omit<ComponentProps<typeof CalmButton>, "children" | "style"> {
  label: string;
  "aria-label": string;
}

/** A few small words to press, of which each message has some. */
export function WordButton({ label, ...props }: WordButtonProps) {
  return (
    <CalmButton {...props} hitSlop={SLOP} style={styles.button}>
      <Text style={styles.label}>{label}</Text>
    </CalmButton>
  );
}

/** Up and down only: at its sides stand other buttons. */
const SLOP = { top: 6, bottom: 6 };

const styles = StyleSheet.create({
  button: { justifyContent: "center", minHeight: 32, paddingHorizontal: 6 },
  label: { ...glowText.caption, fontSize: 11, letterSpacing: 0.4 },
});
