import { StyleSheet, type TextStyle, type ViewStyle } from "react-native";
import { LabelButton, type LabelButtonProps } from "../../../ui/LabelButton";
import { stageText } from "./DsText";
import { stage, stageCard } from "./stage";

/** What a live stage is there to do: a pill in the accent. */
export const DsButton = (props: LabelButtonProps) => <LabelButton {...props} look={LOOKS.filled} />;

/** What else can be done there. */
export const DsOutlinedButton = (props: LabelButtonProps) => (
  <LabelButton {...props} look={{ ...LOOKS.outlined, spinner: stage.lime }} />
);

/** A button of words alone; while it is busy they stay. */
export const DsTextButton = ({ busy, disabled, ...props }: LabelButtonProps) => (
  <LabelButton {...props} disabled={disabled || busy} look={LOOKS.plain} />
);

interface DsFilterProps {
  label: string;
  selected: boolean;
  disabled?: boolean;
  onSelectedChange: (selected: boolean) => void;
}

/** A chip that is on or off; the caller keeps which. */
export const DsFilter = ({ selected, onSelectedChange, ...props }: DsFilterProps) => (
  <LabelButton
    {...props}
    aria-selected={selected}
    onPress={() => onSelectedChange(!selected)}
    look={selected ? LOOKS.chosen : LOOKS.outlined}
  />
);

const pill: ViewStyle = {
  alignItems: "center",
  justifyContent: "center",
  minHeight: 44,
  paddingHorizontal: 20,
  borderRadius: 999,
};

const styles = StyleSheet.create({
  filled: { ...pill, minHeight: 48, backgroundColor: stage.lime },
  outlined: { ...stageCard(), ...pill },
  chosen: { ...stageCard(), ...pill, borderColor: stage.lime, backgroundColor: stage.lime },
  plain: { ...pill, paddingHorizontal: 8 },
});

const look = (face: ViewStyle, text: TextStyle, ink: string) => ({
  face,
  text,
  ink,
  resting: 0.45,
});

const LOOKS = {
  filled: look(styles.filled, stageText.titleSmall, stage.onAccent),
  outlined: look(styles.outlined, stageText.bodyMedium, stage.ink),
  chosen: look(styles.chosen, stageText.bodyMedium, stage.onAccent),
  plain: look(styles.plain, stageText.bodyMedium, stage.lime),
};
