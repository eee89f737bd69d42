import type { ComponentProps } from "react";
import { StyleSheet } from "react-native";
import { GlowButton } from "../../ui/glow/GlowButton";

interface TextButtonProps extends Omit<ComponentProps<typeof GlowButton>, "tone" | "style"> {
  /** Whom or what it is about, where several stand on a page. */
  about?: string;
}

/** Words alone, at the start of their line. */
export const TextButton = ({ about, ...props }: TextButtonProps) => (
  <GlowButton {...props} tone="plain" accessibilityHint={about} style={styles.button} />
);

const styles = StyleSheet.create({
  button: {
    alignSelf: "flex-start",
    justifyContent: "flex-start",
    minWidth: 48,
    borderWidth: 0,
    paddingHorizontal: 0,
  },
});
