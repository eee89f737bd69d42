import type { ViewStyle } from "react-native";
import { backgroundImage } from "../../platform/drawing/background-image";
import { textShadow } from "../../platform/drawing/shadow";
import { homeGlowCardShadow } from "../look/shadows";

export const HOME_GLOW_CANVAS = "#7A628C";

/** Inks for everything drawn on the glow, the same in both appearances. */
export const homeOnGlow = {
  plate: "#1C1626",
  line: "rgba(247, 242, 234, 0.16)",
  ink: "#F7F2EA",
  muted: "#D9D0E0",
  chip: "#2C2438",
  chipLine: "rgba(247, 242, 234, 0.28)",
  /** The lamp's coral, light enough for small letters. */
  coral: "#FF8A9A",
};

/** Keeps light text readable where the glow is bright. A wider halo fades around thin letters. */
export const glowHalo = textShadow(homeOnGlow.plate, 3);

export const homeGlowCardPlate = "#312844";

/** A bevel lit from the upper left. */
export const homeGlowCardEdge: ViewStyle = {
  borderWidth: 1,
  borderTopColor: "rgba(247, 242, 234, 0.55)",
  borderLeftColor: "rgba(247, 242, 234, 0.34)",
  borderRightColor: "rgba(0, 0, 0, 0.5)",
  borderBottomColor: "rgba(0, 0, 0, 0.62)",
};

export const homeGlowCardFace: ViewStyle = {
  backgroundColor: homeGlowCardPlate,
  ...homeGlowCardEdge,
  ...homeGlowCardShadow,
};

const stops = {
  bloom:
    "rgba(255,255,255,0.98) 0%, rgba(230,236,245,0.78) 26%, rgba(198,204,216,0.22) 52%, transparent 72%",
  cap: "rgba(20,14,24,0.94) 0%, rgba(46,36,56,0.58) 40%, transparent 72%",
  blue: "rgba(58,70,108,0.75) 0%, rgba(86,92,128,0.28) 50%, transparent 76%",
  left: "rgba(176,140,204,0.96) 0%, rgba(150,120,180,0.36) 52%, transparent 80%",
  right: "rgba(168,96,156,0.96) 0%, rgba(136,90,137,0.42) 50%, transparent 78%",
};

const foot =
  "linear-gradient(to bottom, transparent 0%, transparent 68%, rgba(40,30,56,0.48) 100%)";

// Top layer first. Android drops a gradient with a negative offset, so a centre beyond the top or
// the left edge is measured from the opposite one.

/** The glow as the wash of a whole window. */
export const homeGlowStyle: ViewStyle = {
  backgroundColor: HOME_GLOW_CANVAS,
  ...backgroundImage(
    [
      `radial-gradient(ellipse 44% 22% at left 60% top 46%, ${stops.bloom})`,
      `radial-gradient(ellipse 88% 26% at left 50% bottom 104%, ${stops.cap})`,
      `radial-gradient(ellipse 50% 34% at left 16% top 62%, ${stops.blue})`,
      `radial-gradient(ellipse 72% 46% at right 112% top 24%, ${stops.left})`,
      `radial-gradient(ellipse 52% 68% at left 114% top 44%, ${stops.right})`,
      foot,
    ].join(", "),
  ),
};

/** The glow in a small box, with taller ellipses. */
export const homeGlowCompactStyle: ViewStyle = {
  backgroundColor: HOME_GLOW_CANVAS,
  ...backgroundImage(
    [
      `radial-gradient(ellipse 34% 90% at left 58% top 46%, ${stops.bloom})`,
      `radial-gradient(ellipse 95% 70% at left 50% bottom 120%, ${stops.cap})`,
      `radial-gradient(ellipse 42% 90% at left 14% top 75%, ${stops.blue})`,
      `radial-gradient(ellipse 70% 120% at right 105% top 35%, ${stops.left})`,
      `radial-gradient(ellipse 55% 115% at left 105% top 50%, ${stops.right})`,
      foot,
    ].join(", "),
  ),
};
