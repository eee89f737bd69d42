import { StyleSheet } from "react-native";
import { CalmButton } from "../../../ui/CalmButton";
import { DsText } from "./DsText";
import { stage, stageCard } from "./stage";

interface DsFilterProps {
  label: string;
  selected: boolean;
  disabled?: boolean;
  onSelectedChange: (selected: boolean) => void;
}

/** A chip that is on or off; the caller keeps which. */
export const DsFilter = ({ label, selected, disabled, onSelectedChange }: DsFilterProps) => (
  <CalmButton
    aria-selected={selected}
    disabled={disabled}
    onPress={() => onSelectedChange(!selected)}
    style={[styles.chip, selected && styles.selected, disabled && styles.resting]}
  >
    <DsText style={selected && styles.onAccent}>{label}</DsText>
  </CalmButton>
);

const styles = StyleSheet.create({
  chip: {
    ...stageCard(),
    alignItems: "center",
    justifyContent: "center",
    minHeight: 44,
    paddingHorizontal: 16,
    borderRadius: 999,
  },
  selected: { borderColor: stage.lime, backgroundColor: stage.lime },
  onAccent: { color: stage.onAccent },
  resting: { opacity: 0.45 },
});
