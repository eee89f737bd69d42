/*
 * Gives the composer its two looks as objects of one shape, so the components that draw it need
 * not know which they have. The glow look is a constant, while the plain one is built from the
 * colors of the current theme.
 */
import type { TextStyle, ViewStyle } from "react-native";
import { homeGlowCardFace, homeOnGlow } from "../../ui/glow/glow";
import { homeLook } from "../../ui/look/home-look";
import { whisperShadow } from "../../ui/look/shadows";
import type { DsTheme } from "../../ui/look/theme";
import { typeface } from "../../ui/look/typefaces";

/** All that tells the compact composer on the glow from the larger one on a plain page. */
export interface ComposerLook {
  card: ViewStyle;
  rail: string;
  ink: string;
  /**
   * Colors the earlier lines, the sample line and the placeholder.
   */
  muted: string;
  /** A finished line. */
  earlier: TextStyle & { lineHeight: number };
  /** The line that is written. */
  active: TextStyle & { lineHeight: number };
  tool: ViewStyle;
}

/**
 * Its earlier lines are 22 high and those of the plain look 28. The draft uses that number as the
 * space above a first line, which is why the type demands a line height.
 */
export const glowComposerLook: ComposerLook = {
  card: { ...homeGlowCardFace, padding: 16 },
  rail: homeLook.coral,
  ink: homeOnGlow.ink,
  muted: homeOnGlow.muted,
  earlier: { ...typeface("regular"), fontSize: 15, lineHeight: 22 },
  active: { ...typeface("medium"), fontSize: 20, lineHeight: 28 },
  tool: { backgroundColor: homeOnGlow.chip, borderColor: homeOnGlow.chipLine },
};

export const plainComposerLook = ({ scheme }: DsTheme): ComposerLook => ({
  card: { backgroundColor: scheme.surfaceElevated, boxShadow: whisperShadow, padding: 24 },
  rail: scheme.primary,
  ink: scheme.onSurface,
  muted: scheme.onSurfaceVariant,
  earlier: { ...typeface("regular"), fontSize: 18, lineHeight: 28 },
  active: { ...typeface("medium"), fontSize: 26, lineHeight: 36 },
  tool: { backgroundColor: scheme.surfaceVariant, borderColor: scheme.outline },
});
