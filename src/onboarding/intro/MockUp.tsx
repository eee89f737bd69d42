import { type ReactNode, useDeferredValue } from "react";
import { type StyleProp, StyleSheet, type TextStyle, View } from "react-native";
import { homeGlowCardPlate, homeOnGlow } from "../../ui/glow/glow";
import { homeUiFace } from "../../ui/look/home-look";
import { Text } from "../../ui/text";
import { useSize } from "./use-size";

/** The narrowest card that a mock-up is drawn for; it grows and shrinks to fit others. */
const WIDTH = 320;

interface MockUpProps {
  /** What happens in it. */
  label: string;
  children: ReactNode;
}

/** A small picture of a screen, made of views. All of it shows, in a card of any size. */
export function MockUp({ label, children }: MockUpProps) {
  const [card, measureCard] = useSize();
  const [drawing, measureDrawing] = useSize();
  // Its parts rise in anyhow: the words beside it don't wait for them.
  const isDrawn = useDeferredValue(true, false);
  const isMeasured = card.width > 0 && drawing.width > 0;
  const scale = isMeasured ? Math.min(card.width / WIDTH, card.height / drawing.height) : 1;
  const width = isMeasured ? card.width / scale : WIDTH;
  return (
    <View accessible role="group" aria-label={label} style={styles.plate} onLayout={measureCard}>
      {isDrawn && (
        <View style={[styles.drawing, { width, transform: [{ scale }] }]} onLayout={measureDrawing}>
          {children}
        </View>
      )}
    </View>
  );
}

interface MockUpTextProps {
  text: string;
  style?: StyleProp<TextStyle>;
}

/** Part of the picture: it grows with its card, and not with the user's letters. */
export function MockUpText({ text, style }: MockUpTextProps) {
  return (
    <Text allowFontScaling={false} numberOfLines={1} style={[styles.text, style]}>
      {text}
    </Text>
  );
}

/** What the text under it is. */
export function MockUpLabel({ label }: { label: string }) {
  return <MockUpText text={label} style={styles.label} />;
}

const styles = StyleSheet.create({
  plate: {
    flex: 1,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: homeGlowCardPlate,
  },
  drawing: { flexShrink: 0, paddingHorizontal: 20, paddingVertical: 12 },
  text: { ...homeUiFace(), fontSize: 16, lineHeight: 21, color: homeOnGlow.ink },
  label: {
    fontSize: 11,
    lineHeight: 15,
    letterSpacing: 0.8,
    textTransform: "uppercase",
    color: homeOnGlow.muted,
  },
});
