import { ActivityIndicator, type StyleProp, StyleSheet, type ViewStyle } from "react-native";
import { CalmButton } from "../../../ui/CalmButton";
import { DsText } from "./DsText";
import { stage, stageCard } from "./stage";

interface DsButtonProps {
  label: string;
  onPress: () => void;
  disabled?: boolean;
  /** Shows a spinner in place of the label and takes no presses. */
  busy?: boolean;
  accessibilityLabel?: string;
  style?: StyleProp<ViewStyle>;
}

/** What a live stage is there to do: a pill in the accent. */
export const DsButton = (props: DsButtonProps) => <Button {...props} look="filled" />;

/** What else can be done there. */
export const DsOutlinedButton = (props: DsButtonProps) => <Button {...props} look="outlined" />;

const LOOKS = {
  filled: { text: "titleSmall", ink: stage.onAccent, spinner: stage.onAccent },
  outlined: { text: "bodyMedium", ink: stage.ink, spinner: stage.lime },
} as const;

function Button({
  label,
  onPress,
  disabled = false,
  busy = false,
  accessibilityLabel = label,
  style,
  look,
}: DsButtonProps & { look: keyof typeof LOOKS }) {
  const { text, ink, spinner } = LOOKS[look];
  const rests = disabled || busy;
  return (
    <CalmButton
      aria-label={accessibilityLabel}
      aria-busy={busy}
      disabled={rests}
      onPress={onPress}
      style={[styles.button, styles[look], rests && styles.resting, style]}
    >
      {busy ? (
        <ActivityIndicator color={spinner} />
      ) : (
        <DsText variant={text} style={{ color: ink }}>
          {label}
        </DsText>
      )}
    </CalmButton>
  );
}

const styles = StyleSheet.create({
  button: { alignItems: "center", justifyContent: "center", paddingHorizontal: 20 },
  filled: { minHeight: 48, borderRadius: 999, backgroundColor: stage.lime },
  outlined: { ...stageCard(), minHeight: 44, borderRadius: 999 },
  resting: { opacity: 0.45 },
});
