/*
 * Holds the colours and measures that the board's components share. The boardTheme function asks
 * resolveScreenLook for the palette of an appearance, and useBoard does so for the current theme
 * inside a component. The helpers at the end turn a palette into styles for cards and for selected
 * or unselected controls.
 */
import type { ViewStyle } from "react-native";
import { geometry } from "../look/metrics";
import { softly } from "../look/palette";
import { type Appearance, resolveScreenLook } from "../look/screen-look";
import { useDsTheme } from "../look/theme";
import { typography } from "../look/typography";

const light = {
  page: softly.paper,
  wash: softly.sage,
  accent: softly.ink,
  ink: softly.ink,
  muted: softly.body,
  line: softly.line,
  card: softly.card,
  onAccent: softly.ink,
  tint: softly.sage,
  tintStrong: softly.coral,
};

/**
 * Derived from the light palette, so both keep the same keys.
 */
type BoardTheme = typeof light;

const dark: BoardTheme = {
  page: "#1C1917",
  wash: "#292524",
  accent: softly.paper,
  ink: softly.paper,
  muted: "#D6D3D1",
  line: "#44403C",
  card: "#292524",
  onAccent: softly.paper,
  tint: "#3A463C",
  tintStrong: softly.coral,
};

export const boardThemes = { light, dark };

/**
 * The kicker measures are read from titleLarge, so they change with that type style.
 */
export const boardMetrics = {
  radius: geometry.cardRadius,
  screenPad: geometry.screenPadding,
  kickerSize: typography.titleLarge.fontSize,
  kickerLine: typography.titleLarge.lineHeight,
  kickerTracking: typography.titleLarge.letterSpacing,
  washBand: 0,
};

/**
 * No hook, so it also works outside a component; without an appearance it asks for light.
 */
export function boardTheme(appearance: Appearance = "light"): BoardTheme {
  return resolveScreenLook(appearance, light, dark);
}

export function useBoard(): BoardTheme {
  return boardTheme(useDsTheme().appearance);
}

/**
 * Sets its border width itself, unlike boardOn and boardOff, which leave that to the control they
 * colour.
 */
export function boardCard(theme: BoardTheme): ViewStyle {
  return { backgroundColor: theme.card, borderWidth: 1, borderColor: theme.line };
}

/** A selected chip or button. */
export function boardOn(theme: BoardTheme): ViewStyle {
  return { backgroundColor: theme.tint, borderColor: "transparent" };
}

/** An unselected chip or button. */
export function boardOff(theme: BoardTheme): ViewStyle {
  return { backgroundColor: theme.card, borderColor: theme.line };
}
