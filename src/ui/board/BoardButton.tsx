import { StyleSheet } from "react-native";
import { geometry } from "../metrics";
import { ScalePressable } from "../ScalePressable";
import { liftStyle } from "../shadows";
import { Text } from "../text";
import { typography } from "../typography";
import { useBoard } from "./board-theme";

interface BoardButtonProps {
  label: string;
  onPress: () => void;
  accessibilityLabel?: string;
}

export function BoardButton({ label, onPress, accessibilityLabel = label }: BoardButtonProps) {
  const board = useBoard();
  return (
    <ScalePressable
      role="button"
      aria-label={accessibilityLabel}
      onPress={onPress}
      style={[styles.button, { backgroundColor: board.ink }]}
    >
      <Text style={[styles.label, { color: board.page }]}>{label}</Text>
    </ScalePressable>
  );
}

const styles = StyleSheet.create({
  button: {
    alignSelf: "stretch",
    alignItems: "center",
    justifyContent: "center",
    minHeight: geometry.ctaHeight,
    paddingHorizontal: 16,
    borderRadius: geometry.buttonRadius,
    ...liftStyle,
  },
  label: { ...typography.labelLarge, alignSelf: "stretch", textAlign: "center" },
});
