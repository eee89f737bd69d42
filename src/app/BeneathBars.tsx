import { StatusBar, StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { useStore } from "../platform/store";
import { barColor } from "../ui/bar-color";
import { useSideBar } from "../ui/use-side-bar";

/** The phone's bars stand on the colour of the page between them, where that hides the glow. */
export function BeneathBars() {
  const borderColor = useStore(barColor);
  const { top, bottom } = useSafeAreaInsets();
  const side = useSideBar();
  if (!borderColor) return null;
  const edges = {
    borderTopWidth: top,
    borderRightWidth: side,
    borderBottomWidth: bottom,
    borderLeftWidth: side,
  };
  return (
    <>
      <StatusBar barStyle="light-content" />
      <View style={[StyleSheet.absoluteFill, { borderColor }, edges]} />
    </>
  );
}
