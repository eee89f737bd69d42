import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { GlowButton } from "../../../ui/glow/GlowButton";
import { glowLook } from "../../../ui/glow/glow-look";

interface StepperProps {
  /** What a screen reader says of the buttons. */
  labels: { fewer: string; more: string };
  canLower: boolean;
  canRaise: boolean;
  onStep: (step: 1 | -1) => void;
  /** What is counted. */
  children: ReactNode;
}

/** An amount between a button for one fewer and one for one more. */
export const Stepper = ({ labels, canLower, canRaise, onStep, children }: StepperProps) => (
  <View style={styles.row}>
    <GlowButton
      label="−"
      aria-label={labels.fewer}
      disabled={!canLower}
      onPress={() => onStep(-1)}
    />
    {children}
    <GlowButton label="+" aria-label={labels.more} disabled={!canRaise} onPress={() => onStep(1)} />
  </View>
);

const styles = StyleSheet.create({ row: { ...glowLook.row, justifyContent: "center", gap: 12 } });
