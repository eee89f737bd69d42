import type { PressableProps } from "react-native";

/** Properties by which a pressable tells a browser that it is chosen; the phone needs no more. */
export function chosenState(_pressable: PressableProps): PressableProps {
  return {};
}
