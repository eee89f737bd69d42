import { StyleSheet } from "react-native";
import { homeOnGlow } from "../../ui/glow/glow";
import { glowLook, glowText } from "../../ui/glow/glow-look";

/** What the parts of a share's card have in common. */
export const landingLook = StyleSheet.create({
  // What scrolls sideways does so from edge to edge of the card.
  card: { ...glowLook.card, overflow: "hidden" },
  /** A few small words with a lamp or a sign. */
  tag: {
    ...glowLook.row,
    ...glowLook.badge,
    gap: 6,
    paddingHorizontal: 10,
    paddingVertical: 5,
  },
  tagText: { ...glowText.caption, flexShrink: 1, color: homeOnGlow.ink },
  capitals: { ...glowText.caption, ...glowText.capitals },
});
