import { StyleSheet } from "react-native";
import { homeGlowCardFace, homeOnGlow } from "../../ui/glow/glow";
import { glowText } from "../../ui/glow/glow-look";
import { homeUiFace } from "../../ui/look/home-look";
import { homeSoftShadow } from "../../ui/look/shadows";

const shape = {
  // A word without end breaks, in a browser too.
  maxWidth: "100%",
  paddingHorizontal: 14,
  paddingVertical: 10,
  borderRadius: 20,
} as const;

/** What is said, by either side. */
export const bubble = StyleSheet.create({
  theirs: { ...homeGlowCardFace, ...shape, alignSelf: "flex-start" },
  mine: {
    ...homeSoftShadow,
    ...shape,
    alignSelf: "flex-end",
    maxWidth: "78%",
    backgroundColor: homeOnGlow.ink,
  },
  text: glowText.line,
  myText: { ...glowText.line, ...homeUiFace(), color: homeOnGlow.plate },
});
