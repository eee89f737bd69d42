import { type ComponentPropsWithRef, useImperativeHandle, useRef } from "react";
import { ScrollView } from "react-native";
import { useIsAboveKeyboard } from "./AboveKeyboard";
import { bottomPadding } from "./bottom-padding";
import { useKeyboardLift } from "./keyboard-lift";
import { useFieldInSight } from "./use-field-in-sight";

/** A vertical scroll view that keeps the field that the user types in above the keyboard. */
export function KeyboardScrollView({
  ref,
  contentContainerStyle,
  onScroll,
  ...props
}: ComponentPropsWithRef<typeof ScrollView>) {
  const lift = useKeyboardLift();
  const room = useIsAboveKeyboard() ? 0 : lift;
  const view = useRef<ScrollView>(null);
  const offset = useRef(0);
  useImperativeHandle(ref, () => view.current as ScrollView, []);
  useFieldInSight(view, offset);

  return (
    <ScrollView
      keyboardShouldPersistTaps="handled"
      automaticallyAdjustKeyboardInsets
      scrollEventThrottle={16}
      {...props}
      ref={view}
      contentContainerStyle={[
        contentContainerStyle,
        room > 0 && { paddingBottom: bottomPadding(contentContainerStyle) + room },
      ]}
      onScroll={(event) => {
        offset.current = event.nativeEvent.contentOffset.y;
        onScroll?.(event);
      }}
    />
  );
}
