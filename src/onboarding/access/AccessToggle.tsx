import { BoardSwitch } from "../../ui/board/BoardSwitch";

interface AccessToggleProps {
  on: boolean;
  disabled: boolean;
  onPress: () => void;
  accessibilityLabel: string;
}

/** Shows how a grant stands. A press only asks for it: the phone decides what becomes of it. */
export function AccessToggle({ on, disabled, onPress, accessibilityLabel }: AccessToggleProps) {
  return (
    <BoardSwitch
      value={on}
      disabled={disabled}
      onValueChange={onPress}
      label={accessibilityLabel}
    />
  );
}
