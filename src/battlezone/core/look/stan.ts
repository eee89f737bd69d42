import type { TextStyle } from "react-native";
import { homeOnGlow } from "../../../ui/glow/glow";

/** Vazuva Vive's own colours, for what lies on a camera's picture or means something there. */
export const stan = {
  /** Behind every picture. */
  page: "#000000",
  /** On a picture. */
  ink: "#FFFFFF",
  soft: "#D8D2E2",
  muted: "#9D97A5",
  /** The accent: what is live, open, or the user's own. */
  lime: "#B08CCC",
  /** On `lime` and `sticker`. */
  onLime: homeOnGlow.plate,
  line: "rgba(255,255,255,0.10)",
  danger: "#C4B4EC",
  formOk: "#ACE45B",
  formBad: "#FF5E5E",
  sticker: "#E8E8E8",
  /** For whoever draws more than there is so far. */
  obsidian: "#1C1917",
  lilac: "#AB99E0",
  lilacDeep: "#8C6FDD",
  surface: "#1A1B23",
  wash: "rgba(255,255,255,0.08)",
};

/** The app carries one face above "400". */
export const stanType = (weight: "400" | "500" | "700" | "800"): TextStyle => ({
  fontFamily: weight === "400" ? "LeagueSpartan-Regular" : "LeagueSpartan-Medium",
});
