import { StyleSheet } from "react-native";
import { homeOnGlow } from "../../ui/glow/glow";
import { glowText } from "../../ui/glow/glow-look";
import { detailIcons } from "./detail-icons";

/** Behind light text that says that something has worked. */
export const DETAIL_MINT = "#2F5A4D";

const ACCENTS = [detailIcons.palette, detailIcons.sparkle, detailIcons.verified];

/** The colour of a mark beside a heading or a fact. */
export const markInk = (icon: string): string =>
  ACCENTS.includes(icon) ? homeOnGlow.coral : homeOnGlow.ink;

export const detailLook = StyleSheet.create({
  /** Behind a few words. */
  chip: {
    flexDirection: "row",
    alignItems: "center",
    gap: 6,
    maxWidth: "100%",
    paddingHorizontal: 12,
    paddingVertical: 6,
    borderWidth: 1,
    borderRadius: 16,
    borderColor: homeOnGlow.line,
    backgroundColor: homeOnGlow.chip,
  },
  chipText: { ...glowText.label, flexShrink: 1, fontSize: 13 },
});
