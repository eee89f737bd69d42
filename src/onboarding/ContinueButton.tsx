import { StyleSheet } from "react-native";
import { CalmButton } from "../ui/CalmButton";
import { homeOnGlow } from "../ui/glow/glow";
import { LineIcon } from "../ui/LineIcon";
import { geometry } from "../ui/metrics";
import { Text } from "../ui/text";
import { setupCtaShadow, setupSans } from "./setup-look";

const ARROW = "M5 12h14M13 6l6 6-6 6";

interface ContinueButtonProps {
  disabled: boolean;
  /** What is being done since the press. */
  progress?: string;
  onPress: () => void;
}

export function ContinueButton({ disabled, progress, onPress }: ContinueButtonProps) {
  return (
    <CalmButton
      aria-label="Continue"
      disabled={disabled}
      onPress={onPress}
      style={[styles.button, disabled && styles.disabled]}
    >
      <Text style={styles.label}>{progress ?? "Continue"}</Text>
      {!progress && <LineIcon path={ARROW} size={20} color={homeOnGlow.plate} />}
    </CalmButton>
  );
}

const styles = StyleSheet.create({
  button: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    gap: 8,
    minHeight: geometry.ctaHeight,
    borderRadius: geometry.buttonRadius,
    backgroundColor: homeOnGlow.ink,
    ...setupCtaShadow,
  },
  disabled: { opacity: 0.4 },
  label: { ...setupSans(), fontSize: 16, lineHeight: 20, color: homeOnGlow.plate },
});
