/*
 * Holds the chip colours for light and dark, and picks background, text and border for a trait's
 * tone. A caller first resolves the palette for the appearance, then passes it on with the tone.
 */
import { type Appearance, resolveScreenLook } from "../../ui/look/screen-look";
import type { VibeTrait } from "./vibe-traits";

/** The colours of the chips that say what a person is like. */
export const personalityLook = {
  chipSand: "#F1EADD",
  softPeach: "#FFE9D6",
  softPink: "#FFE4EA",
  amber50: "#FFF6DB",
  neutral800: "#292524",
  orange800: "#9A3412",
  rose800: "#9F1239",
  amber800: "#92400E",
};

type PersonalityLook = typeof personalityLook;

/**
 * Typed after the light palette, so a colour added there must be added here too.
 */
const darkPersonalityLook: PersonalityLook = {
  chipSand: "#3A342C",
  softPeach: "#45301F",
  softPink: "#46232D",
  amber50: "#41351A",
  neutral800: "#F5EFE6",
  orange800: "#FDC9A0",
  rose800: "#FDB9C8",
  amber800: "#FBDD8C",
};

export const resolvePersonalityLook = (appearance: Appearance = "light"): PersonalityLook =>
  resolveScreenLook(appearance, personalityLook, darkPersonalityLook);

/**
 * Borders are half transparent and the same in both palettes; only background and text change with
 * the look.
 */
export function vibeTraitStyle(tone: VibeTrait["tone"], look: PersonalityLook) {
  return {
    sand: { bg: look.chipSand, fg: look.neutral800, border: "rgba(214, 211, 209, 0.6)" },
    peach: { bg: look.softPeach, fg: look.orange800, border: "rgba(253, 186, 116, 0.5)" },
    pink: { bg: look.softPink, fg: look.rose800, border: "rgba(253, 164, 175, 0.5)" },
    amber: { bg: look.amber50, fg: look.amber800, border: "rgba(252, 211, 77, 0.6)" },
  }[tone];
}
