import { StyleSheet, View } from "react-native";
import { geometry } from "../metrics";
import { ScalePressable } from "../ScalePressable";
import { boardOn, useBoard } from "./board-theme";

interface BoardSwitchProps {
  value: boolean;
  onValueChange: (value: boolean) => void;
  disabled?: boolean;
  label: string;
}

export function BoardSwitch({ value, onValueChange, disabled = false, label }: BoardSwitchProps) {
  const board = useBoard();
  const off = { backgroundColor: board.page, borderColor: board.line };
  return (
    <ScalePressable
      static
      role="switch"
      aria-label={label}
      aria-checked={value}
      disabled={disabled}
      onPress={() => onValueChange(!value)}
      style={styles.touch}
    >
      <View style={[styles.track, value ? boardOn(board) : off]}>
        <View style={[styles.thumb, value && styles.on, { backgroundColor: board.onAccent }]} />
      </View>
    </ScalePressable>
  );
}

const styles = StyleSheet.create({
  touch: { width: 64, height: 48, alignItems: "center", justifyContent: "center" },
  track: {
    justifyContent: "center",
    width: 48,
    height: 28,
    paddingHorizontal: 4,
    borderWidth: 1,
    borderRadius: geometry.roundRadius,
  },
  thumb: { width: 20, height: 20, borderRadius: geometry.roundRadius },
  // A margin at the start moves the thumb to the end in either direction of writing.
  on: { marginStart: 20 },
});
