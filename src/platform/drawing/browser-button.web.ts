import { useState } from "react";
import type { PressableProps } from "react-native";

/**
 * A browser takes the focus from an element that gets disabled, and the next Tab key begins at the top of
 * the page. A button that rests under the focus only says so, until the user has gone on.
 */
export function useKeptFocus({ disabled, onFocus, onBlur }: PressableProps): PressableProps {
  const [isFocused, setFocused] = useState(false);
  return {
    onFocus(event) {
      setFocused(true);
      onFocus?.(event);
    },
    onBlur(event) {
      setFocused(false);
      onBlur?.(event);
    },
    ...(disabled && isFocused && RESTING),
  };
}

const RESTING: PressableProps = {
  disabled: undefined,
  "aria-disabled": true,
  onPress: undefined,
  onLongPress: undefined,
};
