/*
 * Dresses the shared LabelButton in the board's colours, with the page colour as ink on a face of
 * the board's ink, so the contrast holds in light and dark.
 */
import { StyleSheet } from "react-native";
import { LabelButton, type LabelButtonProps } from "../LabelButton";
import { geometry } from "../look/metrics";
import { liftStyle } from "../look/shadows";
import { typography } from "../look/typography";
import { useBoard } from "./board-theme";

/**
 * Leaves out look, so callers can't pass one that the button would replace anyway.
 */
type BoardButtonProps = Pick<LabelButtonProps, "label" | "onPress" | "accessibilityLabel">;

export function BoardButton(props: BoardButtonProps) {
  const board = useBoard();
  const face = [styles.button, { backgroundColor: board.ink }];
  return <LabelButton {...props} look={{ face, text: styles.label, ink: board.page }} />;
}

/**
 * Stretching the label gives textAlign the full width to centre in.
 */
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
