import { ActivityIndicator, type StyleProp, StyleSheet, type ViewStyle } from "react-native";
import { CalmButton } from "../CalmButton";
import { alpha } from "../look/metrics";
import { pillStyle } from "../look/pill";
import { liftStyle } from "../look/shadows";
import { useDsTheme } from "../look/theme";
import { typography } from "../look/typography";
import { Text } from "../text";

interface DsButtonProps {
  label: string;
  onPress: () => void;
  disabled?: boolean;
  /** Shows a spinner in place of the label and takes no presses. */
  busy?: boolean;
  style?: StyleProp<ViewStyle>;
  accessibilityLabel?: string;
}

export function DsButton({ busy = false, ...props }: DsButtonProps) {
  const { scheme } = useDsTheme();
  const look = { backgroundColor: scheme.primary, ...liftStyle };
  return <Button {...props} busy={busy} aria-busy={busy} look={look} ink={scheme.onPrimary} />;
}

export function DsOutlinedButton(props: DsButtonProps) {
  const { scheme } = useDsTheme();
  const look = {
    backgroundColor: scheme.surfaceElevated,
    borderWidth: 1,
    borderColor: scheme.outline,
  };
  return <Button {...props} look={look} ink={scheme.onBackground} />;
}

interface ButtonProps extends DsButtonProps {
  look: ViewStyle;
  ink: string;
  "aria-busy"?: boolean;
}

function Button({
  label,
  onPress,
  disabled = false,
  busy = false,
  style,
  accessibilityLabel = label,
  look,
  ink,
  "aria-busy": ariaBusy,
}: ButtonProps) {
  const rests = disabled || busy;
  return (
    <CalmButton
      aria-label={accessibilityLabel}
      aria-busy={ariaBusy}
      disabled={rests}
      onPress={onPress}
      style={[styles.button, look, { opacity: rests ? alpha.disabledContent : 1 }, style]}
    >
      {busy ? (
        <ActivityIndicator color={ink} />
      ) : (
        <Text style={[typography.labelLarge, { color: ink }]}>{label}</Text>
      )}
    </CalmButton>
  );
}

const styles = StyleSheet.create({ button: { ...pillStyle, alignItems: "center" } });
