import { StyleSheet, View } from "react-native";

interface PresenceDotProps {
  color: string;
  /** Parts it from the portrait. */
  edge: string;
}

/** Stands at the lower corner of a round portrait, in the same box, and tells how present somebody is. */
export const PresenceDot = ({ color, edge }: PresenceDotProps) => (
  <View style={[styles.dot, { backgroundColor: color, borderColor: edge }]} />
);

const styles = StyleSheet.create({
  dot: {
    position: "absolute",
    // In a browser pictures lie higher than what follows them.
    zIndex: 1,
    end: 0,
    bottom: 0,
    width: 14,
    height: 14,
    borderWidth: 2,
    borderRadius: 7,
  },
});
