import { StyleSheet, View } from "react-native";
import { type Store, useStore } from "../../platform/store";
import { homeOnGlow } from "../glow/glow";
import type { StorySlide } from "./story";

interface ProgressBarProps {
  slides: StorySlide[];
  index: number;
  /** The share of the current slide that has played; null shows its track full. */
  progress: Store<number> | null;
}

/** A track for each slide: full before the current one, empty after it. */
export function ProgressBar({ slides, index, progress }: ProgressBarProps) {
  return (
    <View style={styles.bar}>
      {slides.map((slide, at) => (
        <View key={slide.id} style={styles.track}>
          {at === index && progress ? (
            <PlayingFill progress={progress} />
          ) : (
            <Fill share={at > index ? 0 : 1} />
          )}
        </View>
      ))}
    </View>
  );
}

/** Redraws with every frame, so that the rest of the player needn't. */
function PlayingFill({ progress }: { progress: Store<number> }) {
  return <Fill share={useStore(progress)} />;
}

function Fill({ share }: { share: number }) {
  return <View style={[styles.fill, { width: `${share * 100}%` }]} />;
}

const styles = StyleSheet.create({
  bar: { flex: 1, flexDirection: "row", gap: 4, pointerEvents: "none" },
  track: {
    flex: 1,
    height: 3,
    overflow: "hidden",
    borderRadius: 999,
    backgroundColor: "rgba(247, 242, 234, 0.35)",
  },
  fill: { height: "100%", backgroundColor: homeOnGlow.ink },
});
