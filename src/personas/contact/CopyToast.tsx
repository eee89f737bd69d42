import { useEffect, useState } from "react";
import { Animated, Easing, StyleSheet, useAnimatedValue, View } from "react-native";
import { nativeDriver } from "../../platform/drawing/animation";
import { homeGlowCardFace, homeOnGlow } from "../../ui/glow/glow";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { icons } from "../../ui/icons";
import { LineIcon } from "../../ui/LineIcon";
import { Text } from "../../ui/text";

const SHOWN_MS = 1800;
/** How far below its place it starts and ends. */
const DEPTH = 100;

interface CopyToastProps {
  /** How many lines were copied so far: it shows for a moment after each. */
  copies: number;
  /** How far above the page's lower edge it stands. */
  bottom: number;
}

export function CopyToast({ copies, bottom }: CopyToastProps) {
  const [isShown, setShown] = useState(false);
  const offset = useAnimatedValue(DEPTH);
  const opacity = useAnimatedValue(0);

  useEffect(() => {
    if (copies === 0) return;
    const move = (value: Animated.Value, toValue: number, duration: number, easing?: Ease) =>
      Animated.timing(value, { toValue, duration, easing, useNativeDriver: nativeDriver });

    setShown(true);
    Animated.parallel([
      move(offset, 0, 250, Easing.bezier(0.16, 1, 0.3, 1)),
      move(opacity, 1, 250, Easing.out(Easing.quad)),
    ]).start();
    const end = setTimeout(
      () =>
        Animated.parallel([move(offset, DEPTH, 220), move(opacity, 0, 220)]).start(
          // One that a newer copy cuts short leaves it shown.
          ({ finished }) => finished && setShown(false),
        ),
      SHOWN_MS,
    );
    return () => clearTimeout(end);
  }, [copies, offset, opacity]);

  return (
    // Stands there before there are words: only a change is announced.
    <View accessibilityLiveRegion="polite" style={[styles.place, { bottom }]}>
      {isShown && (
        <Animated.View style={[styles.toast, { opacity, transform: [{ translateY: offset }] }]}>
          <LineIcon path={icons.check} size={18} color={homeOnGlow.ink} />
          <Text style={styles.words}>Line saved to clipboard</Text>
        </Animated.View>
      )}
    </View>
  );
}

type Ease = (value: number) => number;

const styles = StyleSheet.create({
  place: {
    position: "absolute",
    start: 16,
    end: 16,
    alignItems: "center",
    pointerEvents: "none",
  },
  toast: {
    ...glowLook.row,
    ...homeGlowCardFace,
    paddingHorizontal: 18,
    paddingVertical: 12,
    borderRadius: 999,
  },
  words: { ...glowText.label, flexShrink: 1 },
});
