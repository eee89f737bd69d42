import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { homeOnGlow } from "../../ui/glow/glow";
import { IsAboveKeyboard } from "../../ui/keyboard/AboveKeyboard";
import { FootScroll } from "../../ui/keyboard/FootScroll";
import { useKeyboardLift } from "../../ui/keyboard/keyboard-lift";
import { INSET, STAGE_EDGE, useStageTops } from "./stage-measures";

interface StageDockProps {
  /** Lies over the picture, below the user's tools, and higher where the dock leaves no room. */
  call?: ReactNode;
  /** Always in full. */
  score: ReactNode;
  /** Scrolls where there is too much of it. What comes and goes by itself stands first. */
  children: ReactNode;
}

/** At the foot of a stage, and above the keyboard. */
export function StageDock({ call, score, children }: StageDockProps) {
  const lift = useKeyboardLift();
  const { belowTools } = useStageTops();
  return (
    // Off the user's tools, unless the keyboard needs that room too.
    <View style={[styles.below, { top: lift > 0 ? "28%" : belowTools }]}>
      <View style={styles.call}>
        <View style={styles.rise} />
        {call}
        <View style={styles.free} />
      </View>
      <View style={[styles.dock, { paddingBottom: lift + 12 }]}>
        {score}
        <IsAboveKeyboard value={true}>
          <FootScroll gap={10}>{children}</FootScroll>
        </IsAboveKeyboard>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  below: {
    pointerEvents: "box-none",
    position: "absolute",
    right: 0,
    bottom: 0,
    left: 0,
    justifyContent: "flex-end",
  },
  // It reaches up beside the tools, as a phone makes nothing higher than what it is in.
  call: {
    pointerEvents: "none",
    flexGrow: 1,
    flexBasis: INSET.height,
    marginTop: -INSET.height,
    paddingHorizontal: STAGE_EDGE,
  },
  rise: { flexShrink: 1, height: INSET.height },
  free: { flexGrow: 1 },
  dock: {
    flexShrink: 1,
    gap: 10,
    paddingHorizontal: 12,
    paddingTop: 12,
    borderTopLeftRadius: 24,
    borderTopRightRadius: 24,
    backgroundColor: `${homeOnGlow.plate}D9`,
  },
});
