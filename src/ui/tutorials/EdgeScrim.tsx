import { StyleSheet, View } from "react-native";
import { backgroundImage } from "../../platform/drawing/background-image";

const black = (opacity: number, at: number) => `rgba(0, 0, 0, ${opacity}) ${at}%`;

const bands = {
  top: [black(0.62, 0), black(0, 46)],
  middle: [black(0, 18), black(0.42, 50), black(0, 82)],
  bottom: [black(0, 48), black(0.62, 100)],
  banner: [black(0, 42), black(0.72, 100)],
};

/** Darkens the band of a picture on which words stand. */
export function EdgeScrim({ edge }: { edge: keyof typeof bands }) {
  const gradient = `linear-gradient(to bottom, ${bands[edge].join(", ")})`;
  return <View style={[styles.scrim, backgroundImage(gradient)]} />;
}

const styles = StyleSheet.create({
  scrim: { ...StyleSheet.absoluteFill, pointerEvents: "none" },
});
