import { StyleSheet } from "react-native";
import { CalmButton } from "../../ui/CalmButton";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { Text } from "../../ui/text";
import { useLines } from "../../ui/use-lines";

interface SheetRowProps {
  name: string;
  /** Says more about it, or what is being done with it. */
  line?: string;
  label: string;
  disabled: boolean;
  /** What is being done concerns this row. */
  isBusy?: boolean;
  onPress: () => void;
}

/** One of those that a sheet lets the user choose from. */
export function SheetRow({ name, line, label, disabled, isBusy = false, onPress }: SheetRowProps) {
  const lines = useLines();
  return (
    <CalmButton
      aria-label={label}
      aria-busy={isBusy}
      disabled={disabled}
      onPress={onPress}
      style={[styles.row, disabled && !isBusy && styles.resting]}
    >
      <Text numberOfLines={lines(1)} style={glowText.line}>
        {name}
      </Text>
      {line && (
        <Text numberOfLines={lines(1)} style={glowText.caption}>
          {line}
        </Text>
      )}
    </CalmButton>
  );
}

const styles = StyleSheet.create({
  row: {
    ...glowLook.chip,
    justifyContent: "center",
    minHeight: 48,
    paddingHorizontal: 16,
    paddingVertical: 8,
    borderWidth: 1,
    borderRadius: 16,
  },
  resting: { opacity: 0.5 },
});
