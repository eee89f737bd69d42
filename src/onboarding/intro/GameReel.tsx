import { useEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import blink from "../../assets/games/reel/blink.jpg";
import laugh from "../../assets/games/reel/laugh.jpg";
import squat from "../../assets/games/reel/squat.jpg";
import { homeOnGlow } from "../../ui/glow/glow";
import { homeUiFace } from "../../ui/look/home-look";
import { Text } from "../../ui/text";
import { CoverPhoto } from "./CoverPhoto";
import type { MediaMotion } from "./media-motion";

const FRAMES = [
  { picture: squat, label: "Squats" },
  { picture: blink, label: "Blink" },
  { picture: laugh, label: "Smile" },
];
const FRAME_MS = 2400;

export function GameReel({ active, reduceMotion }: MediaMotion) {
  const [frame, setFrame] = useState(0);
  const runs = active && !reduceMotion;
  useEffect(() => {
    if (!runs) return;
    const timer = setInterval(() => setFrame((last) => (last + 1) % FRAMES.length), FRAME_MS);
    return () => clearInterval(timer);
  }, [runs]);

  return (
    <View style={styles.reel}>
      {/* All of them are there from the start, so that no change shows an empty card. */}
      {FRAMES.map(({ picture, label }, i) => (
        <View key={label} style={[styles.frame, i !== frame && styles.hidden]}>
          <CoverPhoto source={picture} />
        </View>
      ))}
      <Text style={styles.label}>{FRAMES[frame].label}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  reel: { flex: 1 },
  // The pictures leave room at their sides for much wider cards.
  frame: { ...StyleSheet.absoluteFill, transform: [{ scale: 1.25 }] },
  hidden: { opacity: 0 },
  label: {
    ...homeUiFace(),
    position: "absolute",
    left: 16,
    bottom: 16,
    overflow: "hidden",
    paddingHorizontal: 14,
    paddingVertical: 8,
    borderRadius: 999,
    fontSize: 15,
    lineHeight: 20,
    color: homeOnGlow.ink,
    backgroundColor: homeOnGlow.plate,
  },
});
