/*
 * Draws a chip that holds no state of its own. A press hands the opposite of `selected` to the
 * caller, and the chip changes its face only once the caller renders it with the new value.
 */
import { StyleSheet } from "react-native";
import { LabelButton } from "../LabelButton";
import { pillStyle } from "../look/pill";
import { useDsTheme } from "../look/theme";
import { typography } from "../look/typography";

interface DsFilterProps {
  label: string;
  selected: boolean;
  onSelectedChange: (selected: boolean) => void;
  disabled?: boolean;
  /** What its press began is still running. */
  "aria-busy"?: boolean;
}

/** A chip that is on or off; the caller keeps which. */
export function DsFilter({ selected, onSelectedChange, ...props }: DsFilterProps) {
  const { scheme } = useDsTheme();
  // Both faces set a border colour, as the chip's border is 1 wide either way: a transparent one
  // keeps its size the same when it is switched.
  const face = selected
    ? { backgroundColor: scheme.selectionWash, borderColor: "transparent" }
    : { backgroundColor: scheme.surfaceElevated, borderColor: scheme.outline };
  return (
    <LabelButton
      {...props}
      aria-selected={selected}
      onPress={() => onSelectedChange(!selected)}
      look={{
        face: [styles.chip, face],
        text: typography.labelLarge,
        ink: scheme.onBackground,
        resting: 1,
      }}
    />
  );
}

const styles = StyleSheet.create({
  chip: {
    ...pillStyle,
    flexDirection: "row",
    alignItems: "center",
    paddingVertical: 0,
    borderWidth: 1,
  },
});
