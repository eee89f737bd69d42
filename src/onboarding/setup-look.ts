import { loadWebFonts } from "../platform/drawing/web-fonts";
import { softly } from "../ui/look/palette";
import { type Appearance, resolveScreenLook } from "../ui/look/screen-look";
import { italicFace } from "../ui/look/typefaces";

/** Colours of setup pages that don't stand on the glow. */
export const setupLook = {
  surface: softly.paper,
  surfaceLow: softly.field,
  surfaceHigh: softly.hair,
  card: softly.card,
  primary: softly.ink,
  onPrimary: softly.paper,
  onSurface: softly.ink,
  onSurfaceMuted: softly.body,
  outline: softly.line,
  ghostBorder: "rgba(41, 37, 36, 0.08)",
  secondary: softly.lavender,
  onSecondary: softly.ink,
  readyBadge: softly.sage,
  onReadyBadge: "#3A463C",
  privacyBox: softly.field,
  onPrivacyBox: softly.fieldInk,
};

const darkSetupLook: typeof setupLook = {
  ...setupLook,
  surface: "#1C1917",
  surfaceLow: "#231F1D",
  surfaceHigh: "#292524",
  card: "#292524",
  primary: softly.paper,
  onPrimary: softly.ink,
  onSurface: softly.paper,
  onSurfaceMuted: "#D6D3D1",
  outline: "#44403C",
  ghostBorder: "rgba(253, 252, 248, 0.12)",
  secondary: "#3A3446",
  onSecondary: softly.paper,
  readyBadge: "#3A463C",
  onReadyBadge: softly.sage,
  privacyBox: "#231F1D",
  onPrivacyBox: "#D6D3D1",
};

export const resolveSetupLook = (appearance: Appearance = "light") =>
  resolveScreenLook(appearance, setupLook, darkSetupLook);

export const setupSerifItalic = italicFace;

export const ensureSetupFonts = () =>
  loadWebFonts("kiru-setup-access-type", ["Newsreader", "Plus Jakarta Sans"]);
