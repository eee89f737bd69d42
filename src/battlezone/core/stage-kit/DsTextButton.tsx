import type { ComponentProps } from "react";
import { StyleSheet } from "react-native";
import { CalmButton } from "../../../ui/CalmButton";
import type { DsButton } from "./DsButton";
import { DsText } from "./DsText";
import { stage } from "./stage";

/** A button of words alone; while it is busy they stay. */
export function DsTextButton(props: ComponentProps<typeof DsButton>) {
  const { label, onPress, disabled, busy, accessibilityLabel = label, style } = props;
  const rests = disabled || busy;
  return (
    <CalmButton
      aria-label={accessibilityLabel}
      disabled={rests}
      onPress={onPress}
      style={[styles.button, rests && styles.resting, style]}
    >
      <DsText style={styles.label}>{label}</DsText>
    </CalmButton>
  );
}

const styles = StyleSheet.create({
  button: { alignItems: "center", justifyContent: "center", minHeight: 44, paddingHorizontal: 8 },
  resting: { opacity: 0.45 },
  label: { color: stage.lime },
});
