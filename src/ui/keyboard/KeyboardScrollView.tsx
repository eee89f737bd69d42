import { type ComponentPropsWithRef, use, useImperativeHandle, useRef } from "react";
import { ScrollView } from "react-native";
import { IsAboveKeyboard } from "./AboveKeyboard";
import { bottomPadding } from "./bottom-padding";
import { useKeyboardLift } from "./keyboard-lift";
import { type Shown, useFieldInSight } from "./use-field-in-sight";

/** A vertical scroll view that keeps the field that the user types in above the keyboard. */
export function KeyboardScrollView({
  ref,
  contentContainerStyle,
  onScroll,
  onLayout,
  onTouchEnd,
  ...props
}: ComponentPropsWithRef<typeof ScrollView>) {
  const lift = useKeyboardLift();
  const room = use(IsAboveKeyboard) ? 0 : lift;
  const view = useRef<ScrollView>(null);
  // Until its first layout the page hides nothing below its own edge.
  const shown = useRef<Shown>({ from: 0, height: 1_000_000 });
  useImperativeHandle(ref, () => view.current as ScrollView, []);
  useFieldInSight(view, shown);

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
        shown.current.from = event.nativeEvent.contentOffset.y;
        onScroll?.(event);
      }}
      onTouchEnd={(event) => {
        // A browser's event has no place of its own.
        const [{ pageY }] = event.nativeEvent.changedTouches;
        shown.current.touched = pageY + shown.current.from;
        onTouchEnd?.(event);
      }}
      onLayout={(event) => {
        shown.current.height = event.nativeEvent.layout.height;
        onLayout?.(event);
      }}
    />
  );
}
