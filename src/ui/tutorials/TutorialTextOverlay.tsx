import { StyleSheet, View } from "react-native";
import { textShadow } from "../../platform/drawing/shadow";
import { homeOnGlow } from "../glow/glow";
import { homeDisplayFace, homeUiFace } from "../look/home-look";
import { Text } from "../text";
import type { StorySlide } from "./story";

interface TutorialTextOverlayProps {
  slide: StorySlide;
  /** Room for the controls above and below the words. */
  top: number;
  bottom: number;
}

export function TutorialTextOverlay({ slide, top, bottom }: TutorialTextOverlayProps) {
  const { title, body, placement = "top", align = "left" } = slide;
  const place = { top: { top }, middle: { top, bottom }, bottom: { bottom } }[placement];
  return (
    <View style={[styles.column, place]}>
      {title ? (
        <Text numberOfLines={4} style={[styles.title, { textAlign: align }]}>
          {title}
        </Text>
      ) : null}
      {body ? (
        <Text numberOfLines={5} style={[styles.body, { textAlign: align }]}>
          {body}
        </Text>
      ) : null}
    </View>
  );
}

const styles = StyleSheet.create({
  column: {
    position: "absolute",
    left: 24,
    right: 24,
    justifyContent: "center",
    gap: 10,
    pointerEvents: "none",
  },
  title: {
    ...homeDisplayFace(),
    fontSize: 36,
    lineHeight: 40,
    letterSpacing: -0.4,
    color: homeOnGlow.ink,
    ...textShadow("rgba(0, 0, 0, 0.5)", 12, 1),
  },
  body: {
    ...homeUiFace("400"),
    fontSize: 16,
    lineHeight: 22,
    color: homeOnGlow.muted,
    ...textShadow("rgba(0, 0, 0, 0.45)", 8, 1),
  },
});
