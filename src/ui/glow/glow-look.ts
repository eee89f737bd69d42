import { StyleSheet } from "react-native";
import { homeDisplayFace, homeUiFace } from "../home-look";
import { homeSoftShadow } from "../shadows";
import { homeGlowCardFace, homeOnGlow } from "./glow";

/** The common face of the writer's tools. They stand on the glow, the same by day and by night. */
export const writerLook = StyleSheet.create({
  headline: { ...homeDisplayFace(), color: homeOnGlow.ink, fontSize: 30, lineHeight: 36 },
  lede: { color: homeOnGlow.muted, fontSize: 15, lineHeight: 22 },
  /** What came back. */
  result: { color: homeOnGlow.ink, fontSize: 20, lineHeight: 28 },
  line: { color: homeOnGlow.ink, fontSize: 16, lineHeight: 23 },
  label: { ...homeUiFace(), color: homeOnGlow.ink, fontSize: 14, lineHeight: 18 },
  caption: { ...homeUiFace(), color: homeOnGlow.muted, fontSize: 12, lineHeight: 16 },
  capitals: { textTransform: "uppercase", letterSpacing: 0.6 },
  card: { ...homeGlowCardFace, borderRadius: 24, padding: 18, gap: 14 },
  row: { flexDirection: "row", alignItems: "center", gap: 8 },
  /** A control with rounded ends, high enough for a finger. */
  pill: {
    ...homeSoftShadow,
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: 8,
    minHeight: 44,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderRadius: 999,
    borderColor: homeOnGlow.chipLine,
    backgroundColor: homeOnGlow.chip,
  },
  /** For a line of text that would lie on the bright middle of the glow. */
  plate: {
    alignSelf: "flex-start",
    paddingHorizontal: 14,
    paddingVertical: 10,
    borderRadius: 18,
    backgroundColor: homeOnGlow.plate,
  },
  /** Below a field, which a keyboard lifts onto the bright middle too. */
  footnote: {
    alignSelf: "center",
    paddingHorizontal: 10,
    paddingVertical: 4,
    borderRadius: 12,
    backgroundColor: homeOnGlow.plate,
  },
  /** What stands out: the action of a page, and the choice that was made. */
  bright: { borderColor: homeOnGlow.ink, backgroundColor: homeOnGlow.ink },
  onBright: { color: homeOnGlow.plate },
  dimmed: { opacity: 0.5 },
});
