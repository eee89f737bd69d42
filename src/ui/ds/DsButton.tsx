/*
 * Three buttons that differ only in their colours: each takes its colours from the theme, packs
 * them into a look through `dsLook` and leaves presses, busy state and layout to `LabelButton`.
 */
import { StyleSheet, type ViewStyle } from "react-native";
import { LabelButton, type LabelButtonProps } from "../LabelButton";
import { pillStyle } from "../look/pill";
import { liftStyle } from "../look/shadows";
import { useDsTheme } from "../look/theme";
import { typography } from "../look/typography";

export function DsButton(props: LabelButtonProps) {
  const { scheme } = useDsTheme();
  const face = { backgroundColor: scheme.primary, ...liftStyle };
  return <LabelButton {...props} look={dsLook(face, scheme.onPrimary)} />;
}

export function DsOutlinedButton(props: LabelButtonProps) {
  const { scheme } = useDsTheme();
  const face = {
    backgroundColor: scheme.surfaceElevated,
    borderWidth: 1,
    borderColor: scheme.outline,
  };
  // `aria-busy` stands after the spread, so it overrides the caller's: with `busy` set, a screen
  // reader hears a disabled button and not a busy one.
  return <LabelButton {...props} aria-busy={false} look={dsLook(face, scheme.onBackground)} />;
}

/** A button of words alone. They look the same while it takes no presses. */
export function DsTextButton(props: LabelButtonProps) {
  const { scheme } = useDsTheme();
  return <LabelButton {...props} look={{ ...dsLook({}, scheme.onBackground), resting: 1 }} />;
}

/**
 * `face` comes after the shared pill style, so its keys win.
 */
const dsLook = (face: ViewStyle, ink: string) => ({
  face: [styles.button, face],
  text: typography.labelLarge,
  ink,
});

const styles = StyleSheet.create({ button: { ...pillStyle, alignItems: "center" } });
