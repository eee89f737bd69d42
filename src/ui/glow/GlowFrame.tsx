import type { ReactNode } from "react";
import { StyleSheet } from "react-native";
import { DsBackground } from "../ds/DsBackground";
import { useHardwareBack } from "../hardware-back";
import { AboveKeyboard } from "../keyboard/AboveKeyboard";
import { HomeGlowFill } from "./HomeGlowFill";

interface GlowFrameProps {
  header: ReactNode;
  onBack: () => void;
  children: ReactNode;
}

/** A page with a header of its own. What stands below that stays above the keyboard. */
export function GlowFrame({ header, onBack, children }: GlowFrameProps) {
  useHardwareBack(onBack);
  return (
    <DsBackground style={styles.page}>
      <HomeGlowFill />
      {header}
      <AboveKeyboard>{children}</AboveKeyboard>
    </DsBackground>
  );
}

// A dock at its foot reaches down to the phone's edge.
const styles = StyleSheet.create({ page: { overflow: "visible" } });
