import type { TextStyle } from "react-native";
import { type Appearance, resolveScreenLook } from "./screen-look";
import { shellMeshStyle } from "./shell-canvas";
import { typeface } from "./typefaces";

export const homeMeshStyle = shellMeshStyle;

/** Named after the light look: in the dark one `noir` is the light ink and `white` a dark card. */
export const homeLook = {
  sand50: "#FDFBF7",
  sand100: "#F7F4EE",
  sand200: "#EDE8DF",
  noir: "#121212",
  noir60: "rgba(18, 18, 18, 0.6)",
  noir50: "rgba(18, 18, 18, 0.5)",
  noir40: "rgba(18, 18, 18, 0.4)",
  noir35: "rgba(18, 18, 18, 0.35)",
  noir30: "rgba(18, 18, 18, 0.3)",
  noir10: "rgba(18, 18, 18, 0.1)",
  noir05: "rgba(18, 18, 18, 0.05)",
  white: "#FFFFFF",
  white85: "rgba(255, 255, 255, 0.85)",
  white90: "rgba(255, 255, 255, 0.9)",
  /** The app's accent. Its pictures are drawn with the tones of `src/assets/drawings/colours.mjs`. */
  coral: "#FF4D6D",
  coral10: "rgba(255, 77, 109, 0.1)",
  coral15: "rgba(255, 77, 109, 0.15)",
  sun: "#FFB703",
  sun15: "rgba(255, 183, 3, 0.15)",
  sun20: "rgba(255, 183, 3, 0.2)",
  lavender: "#E0AAFF",
  lavender20: "rgba(224, 170, 255, 0.2)",
  emerald: "#10B981",
  emerald50: "#ECFDF5",
  emerald700: "#047857",
  amber50: "#FFFBEB",
  amber200: "#FDE68A",
  amber800: "#92400E",
  purple50: "#FAF5FF",
  purple100: "#F3E8FF",
  purple700: "#7E22CE",
};

type HomeLook = typeof homeLook;

// Washes are stronger than their names say: the same alpha is hard to see on a dark page.
const darkHomeLook: HomeLook = {
  ...homeLook,
  sand50: "#1C1917",
  sand100: "#1C1917",
  sand200: "#292524",
  noir: "#FAF7F2",
  noir60: "rgba(250, 247, 242, 0.65)",
  noir50: "rgba(250, 247, 242, 0.55)",
  noir40: "rgba(250, 247, 242, 0.45)",
  noir35: "rgba(250, 247, 242, 0.4)",
  noir30: "rgba(250, 247, 242, 0.35)",
  noir10: "rgba(250, 247, 242, 0.12)",
  noir05: "rgba(250, 247, 242, 0.08)",
  white: "#292524",
  white85: "rgba(41, 37, 36, 0.92)",
  white90: "rgba(41, 37, 36, 0.95)",
  coral10: "rgba(255, 77, 109, 0.2)",
  coral15: "rgba(255, 77, 109, 0.25)",
  emerald50: "#1E3A2A",
  amber50: "#3A2E14",
  purple50: "#2A2433",
  purple100: "#342A40",
};

export function resolveHomeLook(appearance: Appearance = "light"): HomeLook {
  return resolveScreenLook(appearance, homeLook, darkHomeLook);
}

/** Headlines on glow pages. */
export function homeDisplayFace(): TextStyle {
  return typeface("medium");
}

/** The face for a CSS weight: the app ships one face above "400". */
export function homeUiFace(weight = "500"): TextStyle {
  return typeface(weight === "400" ? "regular" : "medium");
}
