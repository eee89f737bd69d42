import type { PressableProps } from "react-native";

/** What a pressable needs in a browser beyond its own properties; on the phone nothing. */
export function useBrowserButton(_pressable: PressableProps): PressableProps {
  return {};
}
