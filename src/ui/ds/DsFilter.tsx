import { StyleSheet } from "react-native";
import { pillStyle } from "../look/pill";
import { useDsTheme } from "../look/theme";
import { typography } from "../look/typography";
import { ScalePressable } from "../ScalePressable";
import { Text } from "../text";

interface DsFilterProps {
  label: string;
  selected: boolean;
  onSelectedChange: (selected: boolean) => void;
  disabled?: boolean;
}

/** A chip that is on or off; the caller keeps which. */
export function DsFilter({ label, selected, onSelectedChange, disabled = false }: DsFilterProps) {
  const { scheme } = useDsTheme();
  return (
    <ScalePressable
      role="button"
      aria-selected={selected}
      disabled={disabled}
      onPress={() => onSelectedChange(!selected)}
      style={[
        styles.chip,
        selected
          ? { backgroundColor: scheme.selectionWash, borderColor: "transparent" }
          : { backgroundColor: scheme.surfaceElevated, borderColor: scheme.outline },
      ]}
    >
      <Text style={[typography.labelLarge, { color: scheme.onBackground }]}>{label}</Text>
    </ScalePressable>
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
