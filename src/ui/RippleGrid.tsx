import { useMemo } from "react";
import { StyleSheet, View } from "react-native";
import { LoopingView } from "../platform/clips/looping-view";
import { useDsTheme } from "./look/theme";
import { rippleColors } from "./ripple-colors";

const LOOP_MS = 1500;

/** A cell flashes as it swells for 450 ms, and again as it shrinks. */
const FLASHES = [
  { ms: 0, opacity: 0 },
  { ms: 174, opacity: 1 },
  { ms: 249, opacity: 0 },
  { ms: 651, opacity: 0 },
  { ms: 726, opacity: 1 },
  { ms: 900, opacity: 0 },
];

/** When each cell starts, in rows of three: not quite a diagonal. */
const CELLS = [0, 100, 200, 100, 200, 200, 300, 300, 400].map((delay, place) => ({
  place,
  frames: [
    { at: 0, opacity: 0 },
    ...FLASHES.map(({ ms, opacity }) => ({ at: (delay + ms) / LOOP_MS, opacity })),
    { at: 1, opacity: 0 },
  ],
}));

/** Nine cells that flash one after another, for as long as they show. */
export function RippleGrid() {
  const { primary } = useDsTheme().scheme;
  const colors = useMemo(() => rippleColors(primary, CELLS.length), [primary]);
  return (
    <View aria-hidden style={styles.grid}>
      {CELLS.map(({ place, frames }) => (
        <LoopingView
          key={place}
          duration={LOOP_MS}
          frames={frames}
          style={[styles.cell, { backgroundColor: colors[place] }]}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  grid: { flexDirection: "row", flexWrap: "wrap", width: 66, height: 66 },
  cell: { width: 18, height: 18, margin: 2, borderRadius: 4 },
});
