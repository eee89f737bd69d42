import { StyleSheet, View } from "react-native";
import { DsLoadingWheel } from "../ui/ds/DsLoadingWheel";
import { GlowButton } from "../ui/glow/GlowButton";
import { glowLook } from "../ui/glow/glow-look";
import { DsThemeProvider } from "../ui/look/theme";
import { PercentBar } from "./PercentBar";
import type { JobProgress } from "./types";

/** A running analysis: what is being done, how far it is, and a way to stop it. */
export function ProgressBlock({ progress }: { progress: JobProgress }) {
  const { percent, stage, isStopping, onStop } = progress;
  return (
    <View style={styles.card}>
      {/* The card is dark by day too. */}
      <DsThemeProvider appearance="dark">
        <DsLoadingWheel label={`${stage || "Analyzing content"} · ${percent}%`} />
      </DsThemeProvider>
      <PercentBar label="Analysis" percent={percent} />
      <GlowButton
        label={isStopping ? "Stopping" : "Stop"}
        aria-label="Stop analysis"
        aria-busy={isStopping}
        disabled={isStopping}
        pressScale={0.96}
        onPress={onStop}
      />
    </View>
  );
}

const styles = StyleSheet.create({ card: { ...glowLook.card, alignItems: "center" } });
