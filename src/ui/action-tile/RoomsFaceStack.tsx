/*
 * Draws a small row of overlapping discs, two with a glyph and a last one with a dot that a ripple
 * spreads from. Most colours come from the caller's SoftLook, and the ripple is left out while
 * motion is reduced. The whole stack is hidden from screen readers, so it can't be the only sign
 * of something.
 */
import { StyleSheet, View } from "react-native";
import { LoopingView } from "../../platform/clips/looping-view";
import { Dot } from "../Dot";
import { disc } from "../look/disc";
import { homeLook } from "../look/home-look";
import { typeface } from "../look/typefaces";
import { useReduceMotion } from "../reduce-motion";
import { Text } from "../text";
import type { SoftLook } from "./soft-look";

/** Three faces of a room that overlap; the last one is live. */
export function RoomsFaceStack({ look }: { look: SoftLook }) {
  const still = useReduceMotion();
  const edge = { borderColor: look.faceEdge };
  // The first disc appends 33 to homeLook.coral, so that colour has to be a six-digit hex. Hex 33
  // is 51 of 255, which makes the fill one fifth opaque.
  return (
    <View aria-hidden style={styles.stack}>
      <View style={[styles.disc, edge, { backgroundColor: `${homeLook.coral}33` }]}>
        <Text style={[styles.glyph, { color: look.coral }]}>✦</Text>
      </View>
      <View style={[styles.disc, edge, { backgroundColor: "rgba(255, 183, 3, 0.4)" }]}>
        <Text style={[styles.glyph, { color: look.sunInk }]}>⚡</Text>
      </View>
      <View style={[styles.disc, edge, { backgroundColor: look.emerald }]}>
        {!still && (
          <LoopingView
            duration={1100}
            frames={RIPPLE}
            style={[styles.ripple, { backgroundColor: look.bright }]}
          />
        )}
        <Dot color={look.bright} />
      </View>
    </View>
  );
}

/** A dot that swells and fades, ever more slowly, and starts again. */
const RIPPLE = [0, 0.25, 0.5, 0.75, 1].map((at) => {
  // Squaring makes the change fast at first and slow at the end. At 0.5, left is 0.25, so opacity
  // is 0.1375 and scale 1.9. At 1 the opacity is 0, which hides the jump back to the first frame.
  const left = (1 - at) ** 2;
  return { at, opacity: 0.55 * left, scale: 2.2 - 1.2 * left };
});

/**
 * The stack's padding of 8 makes up for the first disc's margin of -8; on the later discs that
 * margin makes the overlap.
 */
const styles = StyleSheet.create({
  stack: { flexDirection: "row", paddingLeft: 8 },
  disc: { ...disc(24), marginLeft: -8, borderWidth: 2 },
  glyph: { ...typeface("bold"), fontSize: 9, lineHeight: 11 },
  ripple: { position: "absolute", width: 10, height: 10, borderRadius: 5 },
});
