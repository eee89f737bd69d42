import { type ReactNode, useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { OnePage } from "./OnePage";

/** How far apart the two taps of a double tap can be. */
const DOUBLE_TAP_MS = 300;

/**
 * Takes no touches at first. The second of two quick taps would press what stands in the same place
 * as the button before: skip a step that the user hasn't seen, or turn it off for good.
 */
export function ArrivingPage({ children }: { children: ReactNode }) {
  const [hasArrived, setArrived] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setArrived(true), DOUBLE_TAP_MS);
    return () => clearTimeout(timer);
  }, []);
  return (
    <View style={[styles.page, { pointerEvents: hasArrived ? "auto" : "none" }]}>
      <OnePage>{children}</OnePage>
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
