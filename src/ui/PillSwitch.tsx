import { StyleSheet, View, type ViewStyle } from "react-native";
import { alpha, geometry } from "./look/metrics";
import { ScalePressable } from "./ScalePressable";

export interface SwitchProps {
  value: boolean;
  /** Hears the opposite of the value; the switch moves when that comes back as its value. */
  onValueChange: (value: boolean) => void;
  disabled?: boolean;
  label: string;
}

interface PillSwitchProps extends SwitchProps {
  /** How the kits draw it: the track, on and off, and the thumb. */
  look: { on: ViewStyle; off: ViewStyle; thumb: ViewStyle };
}

export function PillSwitch({
  value,
  onValueChange,
  disabled = false,
  label,
  look,
}: PillSwitchProps) {
  return (
    <ScalePressable
      static
      role="switch"
      isSwitch
      aria-label={label}
      aria-checked={value}
      disabled={disabled}
      onPress={() => onValueChange(!value)}
      style={[styles.touch, disabled && styles.resting]}
    >
      <View style={[styles.track, value ? [styles.on, look.on] : look.off]}>
        <View style={[styles.thumb, look.thumb]} />
      </View>
    </ScalePressable>
  );
}

const styles = StyleSheet.create({
  touch: { width: 64, height: 48, alignItems: "center", justifyContent: "center" },
  resting: { opacity: alpha.disabledContent },
  track: {
    justifyContent: "center",
    alignItems: "flex-start",
    width: 48,
    height: 28,
    paddingHorizontal: 4,
    borderWidth: 1,
    borderRadius: geometry.roundRadius,
  },
  thumb: { width: 20, height: 20, borderRadius: geometry.roundRadius },
  on: { alignItems: "flex-end" },
});
