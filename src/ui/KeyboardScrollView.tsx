import { type ComponentPropsWithRef, useEffect, useImperativeHandle, useRef } from "react";
import { ScrollView, useWindowDimensions } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { measureFocusedField } from "../platform/keyboard";
import { useIsAboveKeyboard } from "./AboveKeyboard";
import { bottomPadding } from "./bottom-padding";
import { useKeyboardLift } from "./keyboard-lift";

/** Lets the phone lay out the room above the keyboard before the field is looked for. */
const LAYOUT_MS = 60;
const FIELD_MARGIN = 16;
const SMALLEST_SCROLL = 8;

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
  const keyboardTop = useWindowDimensions().height - useSafeAreaInsets().bottom - lift;

  useEffect(() => {
    if (lift === 0) return;
    const timer = setTimeout(async () => {
      const field = await measureFocusedField();
      if (!field) return;
      const hidden = field.y + field.height - (keyboardTop - FIELD_MARGIN);
      if (hidden > SMALLEST_SCROLL) view.current?.scrollTo({ y: offset.current + hidden });
    }, LAYOUT_MS);
    return () => clearTimeout(timer);
  }, [lift, keyboardTop]);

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
