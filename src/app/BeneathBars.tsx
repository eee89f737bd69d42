import { StatusBar, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { useStore } from "../platform/store";
import { barColor } from "../ui/bar-color";

/** The phone's bars stand on the colour of the page between them, where that hides the glow. */
export function BeneathBars() {
  const backgroundColor = useStore(barColor);
  const { top, bottom } = useSafeAreaInsets();
  if (!backgroundColor) return null;
  const strip = { position: "absolute", left: 0, right: 0, backgroundColor } as const;
  return (
    <>
      <StatusBar barStyle="light-content" />
      <View style={[strip, { top: 0, height: top }]} />
      <View style={[strip, { bottom: 0, height: bottom }]} />
    </>
  );
}
