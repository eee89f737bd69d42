import { use } from "react";
import { StyleSheet, View } from "react-native";
import { LoopingView } from "../platform/clips/looping-view";
import { Dot } from "./Dot";
import { IsHushed } from "./Hush";
import { useReduceMotion } from "./reduce-motion";

const BEAT_MS = 1400;

/** Up and down again, slowly at both ends. */
const FRAMES = [0.4, 0.47, 0.7, 0.93, 1, 0.93, 0.7, 0.47, 0.4].map((opacity, step, all) => ({
  at: step / (all.length - 1),
  opacity,
}));

interface PulseDotProps {
  color: string;
  /** Beats only while something goes on. */
  active?: boolean;
}

/** A small lamp that beats in sight, unless the phone asks for less motion. */
export function PulseDot({ color, active = true }: PulseDotProps) {
  const lessMotion = useReduceMotion();
  const isHidden = use(IsHushed);
  const dot = <Dot color={color} />;
  if (active && !lessMotion && !isHidden) {
    return (
      <LoopingView duration={BEAT_MS} frames={FRAMES}>
        {dot}
      </LoopingView>
    );
  }
  return <View style={!active && styles.resting}>{dot}</View>;
}

const styles = StyleSheet.create({ resting: { opacity: 0.45 } });
