import { type MouseEvent, useState } from "react";
import type { GestureResponderEvent, PressableProps, View } from "react-native";

interface ButtonProps extends PressableProps {
  ref?: (view: View | null) => void;
}

/** What a pressable needs on this system beyond its own properties. */
export function useSystemButton(pressable: ButtonProps): ButtonProps {
  return {
    ...chosenState(pressable),
    ...description(pressable),
    ...useRestingFocus(pressable),
    ...menuKey(pressable),
  };
}

function chosenState({ role, "aria-selected": chosen }: PressableProps): PressableProps {
  // Browsers ignore that a button is selected, but tell that it is pressed. As on the phone, they
  // say nothing of one that isn't: the entry to a feature is no switch.
  if (role !== "button" || chosen === undefined) return {};
  return { "aria-selected": undefined, "aria-pressed": chosen || undefined } as PressableProps;
}

/** Browsers know no value of a button, but a description. A phone says it after the name, too. */
function description({ "aria-valuetext": value, ref }: ButtonProps): ButtonProps {
  return {
    "aria-valuetext": undefined,
    ref(view) {
      ref?.(view);
      const element = view as unknown as Element | null;
      if (value) element?.setAttribute("aria-description", value);
      else element?.removeAttribute("aria-description");
    },
  };
}

/**
 * A browser takes the focus from an element that gets disabled, and the next Tab key begins at the top of
 * the page. A button that rests under the focus only says so, until the user has gone on.
 */
function useRestingFocus({ disabled, onFocus, onBlur }: PressableProps): PressableProps {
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

/** No key can be held for a long press: the one for menus, or Shift and F10, does the same. */
function menuKey({ disabled, onLongPress }: PressableProps): PressableProps {
  if (disabled || !onLongPress) return {};
  const onContextMenu = (event: MouseEvent & GestureResponderEvent) => {
    // A finger that is held long enough asks for a menu, too.
    if (event.defaultPrevented) return;
    event.preventDefault();
    onLongPress(event);
  };
  return { onContextMenu } as PressableProps;
}

const FIRST = { capture: true };

/** What rested as the finger came down on it: leaving a field can wake it before the finger has gone. */
let resting: Element | null = null;
addEventListener(
  "pointerdown",
  ({ target }) => {
    resting = (target as Element).closest("[aria-disabled=true]");
  },
  FIRST,
);
addEventListener(
  "click",
  (event) => {
    // Keys press without a place.
    if (event.detail > 0 && resting?.contains(event.target as Node)) event.stopPropagation();
  },
  FIRST,
);

// A key that is held presses a button again and again, and by then the focus is on another.
addEventListener(
  "keydown",
  (event) => {
    if (event.repeat && event.target instanceof HTMLButtonElement) event.preventDefault();
  },
  FIRST,
);
