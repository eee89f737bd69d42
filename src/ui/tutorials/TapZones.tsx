import { StyleSheet, View } from "react-native";
import { Pressable } from "../pressable";

interface TapZonesProps {
  /** Room for the buttons below. */
  bottom: number;
  stopped: boolean;
  onStep: (step: 1 | -1) => void;
  onStop: () => void;
}

/** Three invisible buttons over the whole slide: back, stop or play, and on. */
export function TapZones({ bottom, stopped, onStep, onStop }: TapZonesProps) {
  return (
    <View style={[styles.row, { bottom }]}>
      <Pressable
        role="button"
        aria-label="Previous"
        onPress={() => onStep(-1)}
        style={styles.zone}
      />
      <Pressable
        role="button"
        aria-label={stopped ? "Play" : "Stop"}
        onPress={onStop}
        style={styles.zone}
      />
      <Pressable role="button" aria-label="Next" onPress={() => onStep(1)} style={styles.zone} />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { position: "absolute", top: 0, left: 0, right: 0, flexDirection: "row" },
  zone: { flex: 1 },
});
