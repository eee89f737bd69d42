import { StyleSheet } from "react-native";
import { geometry } from "../look/metrics";
import { liftStyle } from "../look/shadows";
import { typography } from "../look/typography";
import { ScalePressable } from "../ScalePressable";
import { Text } from "../text";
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
