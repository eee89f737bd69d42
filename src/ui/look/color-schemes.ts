import { brand, softly, status, surface, text } from "./palette";
import { type Appearance, resolveScreenLook } from "./screen-look";
import { SHELL_MESH_CANVAS } from "./shell-canvas";

export const LightColorScheme = {
  primary: brand.primary,
  onPrimary: text.onPrimary,
  primaryContainer: softly.sage,
  onPrimaryContainer: text.primary,
  secondary: text.secondary,
  onSecondary: softly.paper,
  secondaryContainer: softly.card,
  onSecondaryContainer: text.primary,
  tertiary: softly.lavender,
  onTertiary: text.primary,
  tertiaryContainer: softly.lavender,
  onTertiaryContainer: text.primary,
  error: status.error,
  onError: softly.paper,
  errorContainer: softly.sage,
  onErrorContainer: text.primary,
  background: surface.chrome,
  onBackground: text.primary,
  surface: surface.white,
  onSurface: text.primary,
  surfaceVariant: softly.field,
  onSurfaceVariant: text.secondary,
  inverseSurface: softly.ink,
  inverseOnSurface: softly.paper,
  outline: surface.border,
  chromeBackground: SHELL_MESH_CANVAS,
  surfaceElevated: surface.white,
  selectionWash: softly.sage,
  imageOutline: surface.border,
  warning: status.warning,
  gradientStart: brand.gradientStart,
  gradientEnd: brand.gradientEnd,
};

export type ColorScheme = typeof LightColorScheme;

const night = "#1C1917";
const stone = "#292524";
const moss = "#3A463C";
const ash = "#D6D3D1";
const edge = "#3D3D3D";

export const DarkColorScheme: ColorScheme = {
  primary: brand.primary,
  onPrimary: softly.ink,
  primaryContainer: moss,
  onPrimaryContainer: softly.paper,
  secondary: ash,
  onSecondary: night,
  secondaryContainer: stone,
  onSecondaryContainer: softly.paper,
  tertiary: softly.lavender,
  onTertiary: softly.ink,
  tertiaryContainer: "#3F3A46",
  onTertiaryContainer: softly.paper,
  error: softly.paper,
  onError: night,
  errorContainer: stone,
  onErrorContainer: softly.paper,
  background: night,
  onBackground: softly.paper,
  surface: stone,
  onSurface: softly.paper,
  surfaceVariant: "#44403C",
  onSurfaceVariant: ash,
  inverseSurface: softly.paper,
  inverseOnSurface: softly.ink,
  outline: edge,
  chromeBackground: night,
  surfaceElevated: stone,
  selectionWash: moss,
  imageOutline: edge,
  warning: softly.paper,
  gradientStart: brand.gradientStart,
  gradientEnd: brand.gradientEnd,
};

export function resolveColorScheme(appearance: Appearance = "light"): ColorScheme {
  return resolveScreenLook(appearance, LightColorScheme, DarkColorScheme);
}

export const defaultScheme = LightColorScheme;

/** Short names for places that stay light whatever the appearance. */
export const colors = {
  bg: defaultScheme.chromeBackground,
  surface: defaultScheme.surfaceElevated,
  surfaceAlt: defaultScheme.surfaceVariant,
  border: defaultScheme.outline,
  text: defaultScheme.onBackground,
  muted: defaultScheme.onSurfaceVariant,
  accent: defaultScheme.primary,
  accentSoft: defaultScheme.selectionWash,
  onAccent: defaultScheme.onPrimary,
  success: defaultScheme.primary,
  warning: defaultScheme.warning,
  imageOutline: defaultScheme.imageOutline,
  error: defaultScheme.error,
};
