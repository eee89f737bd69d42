import type { ComponentProps } from "react";
import { StyleSheet } from "react-native";
import { GlowButton } from "../../ui/glow/GlowButton";
import { RowButton } from "../../ui/glow/RowButton";

type Worded<Props> = Props extends unknown ? Omit<Props, "tone" | "style"> : never;

/** Words alone, at the start of their line. */
export const TextButton = (props: Worded<ComponentProps<typeof GlowButton>>) => (
  <GlowButton {...props} tone="plain" style={styles.button} />
);

/** The same in a row that it ends. */
export const TextRowButton = (props: Worded<ComponentProps<typeof RowButton>>) => (
  <RowButton {...props} tone="plain" style={styles.button} />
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
