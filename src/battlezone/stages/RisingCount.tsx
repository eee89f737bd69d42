import { useEffect, useState } from "react";
import {
  Animated,
  Easing,
  StyleSheet,
  useAnimatedValue,
  useWindowDimensions,
  View,
} from "react-native";
import { nativeDriver } from "../../platform/drawing/animation";
import { useReduceMotion } from "../../ui/reduce-motion";
import { Text } from "../../ui/text";
import { easeOut } from "../core/look/slide-motion";
import { stan, stanType } from "../core/look/stan";

interface RisingCountProps {
  count: number;
  /** Of what is added. */
  color?: string;
}

/** Somebody's reps, large. What is added to them rises out of the number. */
export function RisingCount({ count, color = stan.ink }: RisingCountProps) {
  const lessMotion = useReduceMotion();
  const rise = useRise(count);
  const scale = usePop(rise.turn);
  const { fontScale } = useWindowDimensions();
  return (
    <View style={[styles.box, { paddingHorizontal: POP_ROOM * fontScale }]}>
      <Animated.View style={{ transform: [{ scale }] }}>
        <Text style={styles.count}>{count}</Text>
      </Animated.View>
      {rise.by > 0 && !lessMotion && <Rise key={rise.turn} by={rise.by} color={color} />}
    </View>
  );
}

/** How much was added last; a count that is corrected down adds nothing. */
function useRise(count: number) {
  const [seen, setSeen] = useState({ count, by: 0, turn: 0 });
  if (count !== seen.count) {
    const by = Math.max(0, count - seen.count);
    setSeen({ count, by, turn: by > 0 ? seen.turn + 1 : seen.turn });
  }
  return seen;
}

/** Grows for a moment with every turn but the first. */
function usePop(turn: number) {
  const lessMotion = useReduceMotion();
  const scale = useAnimatedValue(1);
  useEffect(() => {
    if (turn === 0 || lessMotion) return;
    const motion = { easing: easeOut, useNativeDriver: nativeDriver };
    const pop = Animated.sequence([
      Animated.timing(scale, { ...motion, toValue: 1.4, duration: 160 }),
      Animated.timing(scale, { ...motion, toValue: 1, duration: 260 }),
    ]);
    pop.start();
    return () => {
      pop.stop();
      scale.setValue(1);
    };
  }, [turn, lessMotion, scale]);
  return scale;
}

const RISE_MS = 680;

function Rise({ by, color }: { by: number; color: string }) {
  const way = useAnimatedValue(0);
  const opacity = useAnimatedValue(1);
  useEffect(() => {
    const motion = { duration: RISE_MS, useNativeDriver: nativeDriver };
    const rise = Animated.parallel([
      Animated.timing(way, { ...motion, toValue: 1, easing: easeOut }),
      Animated.timing(opacity, { ...motion, toValue: 0, easing: Easing.out(Easing.quad) }),
    ]);
    rise.start();
    return () => rise.stop();
  }, [way, opacity]);
  const translateY = way.interpolate({ inputRange: [0, 1], outputRange: [6, -18] });
  const scale = way.interpolate({ inputRange: [0, 0.28, 1], outputRange: [0.7, 1.45, 1.1] });
  return (
    <Animated.View style={[styles.rising, { opacity, transform: [{ translateY }, { scale }] }]}>
      <Text style={[styles.added, { color }]}>{`+${by}`}</Text>
    </Animated.View>
  );
}

/** Beside the number, which grows wider for a moment. */
const POP_ROOM = 12;

const styles = StyleSheet.create({
  box: { minWidth: 72, alignItems: "center", overflow: "hidden" },
  count: {
    ...stanType("500"),
    color: stan.ink,
    fontSize: 34,
    lineHeight: 40,
    fontVariant: ["tabular-nums"],
  },
  rising: { pointerEvents: "none", position: "absolute", top: 0, right: 0 },
  added: { ...stanType("500"), fontSize: 15, lineHeight: 18 },
});
