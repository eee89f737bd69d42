import type { ComponentProps } from "react";
import { StyleSheet } from "react-native";
import { GlowButton } from "../../ui/glow/GlowButton";
import { RowButton } from "../../ui/glow/RowButton";

interface About {
  /** Whom or what it is about, where several stand on a page. */
  about?: string;
}

type Worded<Props> = Omit<Props, "tone" | "style"> & About;

/** Words alone, at the start of their line. */
export const TextButton = ({ about, ...props }: Worded<ComponentProps<typeof GlowButton>>) => (
  <GlowButton {...props} tone="plain" accessibilityHint={about} style={styles.button} />
);

/** The same in a row that it ends. */
export const TextRowButton = ({ about, ...props }: Worded<ComponentProps<typeof RowButton>>) => (
  <RowButton {...props} tone="plain" accessibilityHint={about} style={styles.button} />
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
