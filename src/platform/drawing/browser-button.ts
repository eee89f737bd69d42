import type { PressableProps } from "react-native";

/** Properties by which a pressable keeps the focus while it is disabled; on the phone it does anyway. */
export function useKeptFocus(_pressable: PressableProps): PressableProps {
  return {};
}
