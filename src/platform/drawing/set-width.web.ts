import type { View } from "react-native";

export function setWidth(view: View, width: `${number}%`): void {
  (view as unknown as HTMLElement).style.width = width;
}
