import { useState } from "react";
import { useWindowDimensions, View, type ViewProps } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { keyboardHeight } from "../../platform/keyboard";
import { useStore } from "../../platform/store";
import { IsAboveKeyboard } from "./AboveKeyboard";
import { bottomPadding } from "./bottom-padding";
import { keyboardLift } from "./keyboard-lift";

/** The backdrop of a sheet, to fill a transparent modal: its card stays above the keyboard. */
export function KeyboardSheet({ style, onLayout, ...props }: ViewProps) {
  const keyboard = useStore(keyboardHeight);
  const window = useWindowDimensions();
  const { bottom } = useSafeAreaInsets();
  const [height, setHeight] = useState(window.height);
  // A modal reaches beneath the phone's own bar, on which the keyboard stands.
  const cover = keyboard > 0 ? keyboardLift(keyboard + bottom, window.height, height) : 0;
  return (
    <IsAboveKeyboard value={true}>
      <View
        {...props}
        style={[style, { paddingBottom: bottomPadding(style) + cover }]}
        onLayout={(event) => {
          setHeight(event.nativeEvent.layout.height);
          onLayout?.(event);
        }}
      />
    </IsAboveKeyboard>
  );
}
