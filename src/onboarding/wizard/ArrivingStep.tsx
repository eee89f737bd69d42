import { type ReactNode, useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";

/** How far apart the two taps of a double tap can be. */
const DOUBLE_TAP_MS = 300;

/**
 * Takes no touches at first. The ways past a step stand in the same place on each: the second of two
 * quick taps would skip, or turn off for good, a step that the user hasn't seen.
 */
export function ArrivingStep({ children }: { children: ReactNode }) {
  const [hasArrived, setArrived] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setArrived(true), DOUBLE_TAP_MS);
    return () => clearTimeout(timer);
  }, []);
  return (
    <View style={[styles.step, { pointerEvents: hasArrived ? "auto" : "none" }]}>{children}</View>
  );
}

const styles = StyleSheet.create({ step: { flex: 1 } });
