import { useEffect, useMemo } from "react";
import { Animated, Easing, StyleSheet, useAnimatedValue, View } from "react-native";
import { nativeDriver } from "../platform/animation";
import { rippleColors } from "./ripple-colors";
import { useDsTheme } from "./theme";

const LOOP_MS = 1500;

/** When each cell starts, in rows of three: not quite a diagonal. */
const CELLS = [0, 100, 200, 100, 200, 200, 300, 300, 400].map((delay, place) => ({ place, delay }));

/** A cell flashes twice: as it swells for 450 ms, and as it shrinks again. */
const FLASH_MS = [0, 174, 249, 651, 726, 900];
const FLASH_OPACITY = [0, 1, 0, 0, 1, 0];

/** Nine cells that flash one after another, for as long as they show. */
export function RippleGrid() {
  const { primary } = useDsTheme().scheme;
  const colors = useMemo(() => rippleColors(primary, CELLS.length), [primary]);
  const clock = useLoopingClock();
  return (
    <View aria-hidden style={styles.grid}>
      {CELLS.map(({ place, delay }) => (
        <Animated.View
          key={place}
          style={[
            styles.cell,
            {
              backgroundColor: colors[place],
              opacity: clock.interpolate({
                inputRange: FLASH_MS.map((time) => delay + time),
                outputRange: FLASH_OPACITY,
                extrapolate: "clamp",
              }),
            },
          ]}
        />
      ))}
    </View>
  );
}

/** Milliseconds since the start of a loop. One plain run lets the phone repeat it by itself. */
function useLoopingClock(): Animated.Value {
  const clock = useAnimatedValue(0);
  useEffect(() => {
    const loop = Animated.loop(
      Animated.timing(clock, {
        toValue: LOOP_MS,
        duration: LOOP_MS,
        easing: Easing.linear,
        useNativeDriver: nativeDriver,
      }),
    );
    loop.start();
    return () => loop.stop();
  }, [clock]);
  return clock;
}

const styles = StyleSheet.create({
  grid: { flexDirection: "row", flexWrap: "wrap", width: 66, height: 66 },
  cell: { width: 18, height: 18, margin: 2, borderRadius: 4 },
});
