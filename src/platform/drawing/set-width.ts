import type { View } from "react-native";

/** Gives a view another width in place, as every frame of a motion may: nothing is drawn anew. */
export function setWidth(view: View, width: `${number}%`): void {
  view.setNativeProps({ style: { width } });
}
