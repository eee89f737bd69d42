import { StyleSheet } from "react-native";
import { GlowButton } from "../ui/glow/GlowButton";
import { icons } from "../ui/icons";

interface ContinueButtonProps {
  disabled: boolean;
  /** What is being done since the press. */
  progress?: string;
  onPress: () => void;
}

export function ContinueButton({ disabled, progress, onPress }: ContinueButtonProps) {
  return (
    <GlowButton
      large
      tone="bright"
      label={progress ?? "Continue"}
      aria-label="Continue"
      iconAfter={progress ? undefined : icons.arrow}
      disabled={disabled}
      onPress={onPress}
      style={disabled && styles.disabled}
    />
  );
}

const styles = StyleSheet.create({ disabled: { opacity: 0.4 } });
