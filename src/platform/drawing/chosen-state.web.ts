import type { PressableProps } from "react-native";

export function chosenState({ role, "aria-selected": chosen }: PressableProps): PressableProps {
  // Browsers ignore that a button is selected, but tell that it is pressed. As on the phone, they
  // say nothing of one that isn't: the entry to a feature is no switch.
  if (role !== "button" || chosen === undefined) return {};
  return { "aria-selected": undefined, "aria-pressed": chosen || undefined } as PressableProps;
}
