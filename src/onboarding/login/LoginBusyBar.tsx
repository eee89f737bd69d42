/*
 * A progress bar with a label, for an attempt whose length isn't known. The fill needs the width
 * of its track, so it stands still until the layout is measured, then slides in a loop. Where
 * reduced motion is asked for, it stays at a fixed place.
 */
import { useMemo, useState } from "react";
import { StyleSheet, View } from "react-native";
import { LoopingView } from "../../platform/clips/looping-view";
import { homeOnGlow } from "../../ui/glow/glow";
import { glowLook } from "../../ui/glow/glow-look";
import { homeLook, homeUiFace } from "../../ui/look/home-look";
import { useReduceMotion } from "../../ui/reduce-motion";
import { Text } from "../../ui/text";
import { slideFrames, slidePlace } from "./slide-frames";

const SLIDE_MS = 1100;
/** Where on its way the fill stands when nothing should move. */
const REST = 0.35;

/** Tells of an attempt that no button tells of. */
export function LoginBusyBar({ label }: { label: string }) {
  // Being accessible as a whole, the bar is one element to screen readers, named by its label.
  return (
    <View accessible role="progressbar" aria-label={label} aria-busy style={styles.bar}>
      <SlidingFill />
      <Text style={styles.label}>{label}</Text>
    </View>
  );
}

/** A track along which a fill slides over and over. */
function SlidingFill() {
  // Zero means not measured yet; onLayout sets it, and again whenever the width changes.
  const [track, setTrack] = useState(0);
  // A little over a third of the track, but at least 72: a track of 300 gives 108, one of 150
  // would give 54 and gets 72.
  const width = Math.max(72, 0.36 * track);
  // Kept between renders, so the frames are only worked out again when a width changes.
  const frames = useMemo(() => slideFrames(width, track), [width, track]);
  const still = useReduceMotion();
  // Before measuring, track && gives a margin of 0, so slidePlace isn't called with an empty
  // track.
  return (
    <View style={styles.track} onLayout={({ nativeEvent }) => setTrack(nativeEvent.layout.width)}>
      {still || !track ? (
        <View
          style={[
            styles.fill,
            { width, marginStart: track && slidePlace(REST, width, track) },
            still && styles.still,
          ]}
        />
      ) : (
        <LoopingView duration={SLIDE_MS} frames={frames} style={[styles.fill, { width }]} />
      )}
    </View>
  );
}

/**
 * The track clips its content, so no part of the fill shows past its ends, even where the least
 * width of 72 exceeds a narrow track.
 */
const styles = StyleSheet.create({
  bar: { gap: 8 },
  track: { height: 4, borderRadius: 2, overflow: "hidden", backgroundColor: homeOnGlow.line },
  fill: { height: "100%", borderRadius: 2, backgroundColor: homeLook.coral },
  still: { opacity: 0.85 },
  label: {
    ...glowLook.tag,
    ...homeUiFace(),
    alignSelf: "center",
    fontSize: 13,
    color: homeOnGlow.muted,
  },
});
