import { StyleSheet } from "react-native";
import { homeDisplayFace, homeUiFace } from "../look/home-look";
import { homeSoftShadow } from "../look/shadows";
import { homeGlowCardFace, homeOnGlow } from "./glow";

/** Text on the glow, the same by day and by night. */
export const glowText = StyleSheet.create({
  headline: { ...homeDisplayFace(), color: homeOnGlow.ink, fontSize: 30, lineHeight: 36 },
  /** Of a section, or of a note. */
  title: { ...homeDisplayFace(), color: homeOnGlow.ink, fontSize: 20, lineHeight: 26 },
  line: { color: homeOnGlow.ink, fontSize: 16, lineHeight: 23 },
  lede: { color: homeOnGlow.muted, fontSize: 15, lineHeight: 22 },
  /** Of a row in a card. */
  rowTitle: { ...homeUiFace(), color: homeOnGlow.ink, fontSize: 16, lineHeight: 22 },
  label: { ...homeUiFace(), color: homeOnGlow.ink, fontSize: 14, lineHeight: 18 },
  caption: { ...homeUiFace(), color: homeOnGlow.muted, fontSize: 12, lineHeight: 16 },
  capitals: { textTransform: "uppercase", letterSpacing: 0.6 },
});

const row = { flexDirection: "row", alignItems: "center", gap: 8 } as const;

export const glowLook = StyleSheet.create({
  /** Around all that a page scrolls. */
  page: { gap: 16, padding: 16, paddingBottom: 32 },
  card: { ...homeGlowCardFace, borderRadius: 24, padding: 18, gap: 14 },
  row,
  /** A row that goes on below where it is full. */
  wrap: { ...row, flexWrap: "wrap", alignContent: "center" },
  /** A control with rounded ends, high enough for a finger. */
  pill: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: 8,
    minHeight: 44,
    paddingHorizontal: 16,
    borderWidth: 1,
    borderRadius: 999,
    borderColor: "transparent",
  },
  /** The face of a pill, unless it is to stand out or to stand back. */
  chip: {
    ...homeSoftShadow,
    borderColor: homeOnGlow.chipLine,
    backgroundColor: homeOnGlow.chip,
  },
  /** For a line of text that would lie on the bright middle of the glow. */
  plate: {
    alignSelf: "flex-start",
    // A word without end breaks, in a browser too.
    maxWidth: "100%",
    paddingHorizontal: 14,
    paddingVertical: 10,
    borderRadius: 18,
    backgroundColor: homeOnGlow.plate,
  },
  /** For a small line there. */
  tag: {
    alignSelf: "flex-start",
    paddingHorizontal: 10,
    paddingVertical: 4,
    borderRadius: 12,
    backgroundColor: homeOnGlow.plate,
  },
  /** Behind a few small words that stand out, and do nothing. */
  badge: {
    maxWidth: "100%",
    paddingHorizontal: 12,
    paddingVertical: 6,
    borderWidth: 1,
    borderRadius: 999,
    borderColor: homeOnGlow.chipLine,
    backgroundColor: homeOnGlow.chip,
  },
});
