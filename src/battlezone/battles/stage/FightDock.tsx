import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { IsAboveKeyboard } from "../../../ui/AboveKeyboard";
import { homeOnGlow } from "../../../ui/glow/glow";
import { KeyboardScrollView } from "../../../ui/KeyboardScrollView";
import { useKeyboardLift } from "../../../ui/keyboard-lift";

interface FightDockProps {
  /** Always in full. */
  score: ReactNode;
  /** Scrolls where there is too much of it. */
  children: ReactNode;
}

/** At the foot of a fight's pictures, and above the keyboard. */
export const FightDock = ({ score, children }: FightDockProps) => (
  <View style={[styles.dock, { paddingBottom: useKeyboardLift() + 12 }]}>
    {score}
    <IsAboveKeyboard value={true}>
      <KeyboardScrollView style={styles.rest} contentContainerStyle={styles.content}>
        {children}
      </KeyboardScrollView>
    </IsAboveKeyboard>
  </View>
);

const styles = StyleSheet.create({
  dock: {
    position: "absolute",
    right: 0,
    bottom: 0,
    left: 0,
    maxHeight: "72%",
    gap: 10,
    paddingHorizontal: 12,
    paddingTop: 12,
    borderTopLeftRadius: 24,
    borderTopRightRadius: 24,
    backgroundColor: `${homeOnGlow.plate}D9`,
  },
  rest: { flexGrow: 0, flexShrink: 1 },
  content: { gap: 10 },
});
