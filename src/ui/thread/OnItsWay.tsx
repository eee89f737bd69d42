import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { SteadyView } from "../../platform/drawing/steady-view";
import type { ThreadLine } from "./near-lines";

/** Dims what is still on its way. */
export const onItsWayLook = ({ onItsWay }: ThreadLine) => onItsWay !== undefined && styles.onItsWay;

interface OnItsWayProps {
  line: ThreadLine;
  children: ReactNode;
}

/** Something that was said. As long as it is on its way it is dimmed, and nothing in it can be pressed. */
export function OnItsWay({ line, children }: OnItsWayProps) {
  if (line.onItsWay === undefined) return children;
  return (
    <View accessible role="group" aria-label={`Sending. ${line.onItsWay}`} style={styles.line}>
      <SteadyView aria-hidden style={[styles.untouched, onItsWayLook(line)]}>
        {children}
      </SteadyView>
    </View>
  );
}

const styles = StyleSheet.create({
  onItsWay: { opacity: 0.6 },
  untouched: { pointerEvents: "none" },
  line: { maxWidth: "100%" },
});
