/*
 * Shows that something is under way with a coloured fill that slides along a track, either as a
 * bare line or as a bar with its label below. Both hand their proportions to one shared track,
 * which measures itself at layout, works out the fill's width and frames from that, and loops
 * them. Under reduced motion the fill stands still at a fixed place instead.
 */
import { useMemo, useState } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { LoopingView } from "../../platform/clips/looping-view";
import { glowHalo, homeOnGlow } from "../../ui/glow/glow";
import { homeLook, homeUiFace } from "../../ui/look/home-look";
import { useReduceMotion } from "../../ui/reduce-motion";
import { Text } from "../../ui/text";
import { slideFrames, slidePlace } from "./slide-frames";

const SLIDE_MS = 1100;
/** Where on its way the fill stands when nothing should move. */
const REST = 0.35;

/** A thin line along the top edge of the screen. */
export function LoginTopProgress() {
  return (
    <View aria-hidden style={styles.top}>
      <SlidingFill share={0.4} least={96} restOpacity={0.9} style={styles.line} />
    </View>
  );
}

/**
 * Being accessible makes one element of bar and text, so the label is also its name for a screen
 * reader.
 */
export function LoginBusyBar({ label }: { label: string }) {
  return (
    <View accessible role="progressbar" aria-label={label} aria-busy style={styles.bar}>
      <SlidingFill share={0.36} least={72} restOpacity={0.85} style={styles.track} />
      <Text style={styles.label}>{label}</Text>
    </View>
  );
}

interface SlidingFillProps {
  /** Of the track's width. */
  share: number;
  /**
   * The fill gets no narrower than this, however small its share comes out.
   */
  least: number;
  /**
   * Applies only under reduced motion.
   */
  restOpacity: number;
  style: StyleProp<ViewStyle>;
}

/** A track along which a fill slides over and over. */
function SlidingFill({ share, least, restOpacity, style }: SlidingFillProps) {
  // Zero until the first layout; until then the fill is drawn without a loop.
  const [track, setTrack] = useState(0);
  // A share of 0.4 with a least of 96 gives 144 on a track of 360, but 96 on one of 200, where the
  // share would be 80.
  const width = Math.max(least, share * track);
  const frames = useMemo(() => slideFrames(width, track), [width, track]);
  const still = useReduceMotion();
  // A track of 0 gives 0 here, without asking for a place on it.
  const translateX = track && slidePlace(REST, width, track);
  return (
    <View
      style={[styles.clip, style]}
      onLayout={({ nativeEvent }) => setTrack(nativeEvent.layout.width)}
    >
      {still || !track ? (
        <View
          style={[
            styles.fill,
            { width, transform: [{ translateX }] },
            still && { opacity: restOpacity },
          ]}
        />
      ) : (
        <LoopingView duration={SLIDE_MS} frames={frames} style={[styles.fill, { width }]} />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  top: { position: "absolute", top: 0, left: 0, right: 0, pointerEvents: "none" },
  line: { height: 3 },
  bar: { gap: 8 },
  track: { height: 4, borderRadius: 2 },
  clip: { overflow: "hidden", backgroundColor: homeOnGlow.line },
  fill: { height: "100%", borderRadius: 2, backgroundColor: homeLook.coral },
  label: {
    ...homeUiFace(),
    ...glowHalo,
    fontSize: 13,
    textAlign: "center",
    color: homeOnGlow.muted,
  },
});
