import { StyleSheet, View } from "react-native";
import { BoardSwitch } from "../../ui/board/BoardSwitch";
import { alpha } from "../../ui/look/metrics";

interface AccessToggleProps {
  on: boolean;
  disabled: boolean;
  onPress: () => void;
  accessibilityLabel: string;
}

/** Shows how a grant stands. A press only asks for it: the phone decides what becomes of it. */
export function AccessToggle({ on, disabled, onPress, accessibilityLabel }: AccessToggleProps) {
  return (
    <View style={disabled && styles.resting}>
      <BoardSwitch
        value={on}
        disabled={disabled}
        onValueChange={onPress}
        label={accessibilityLabel}
      />
    </View>
  );
}

const styles = StyleSheet.create({ resting: { opacity: alpha.disabledContent } });
