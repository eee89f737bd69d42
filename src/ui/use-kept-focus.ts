import { type Ref, use, useImperativeHandle, useLayoutEffect, useRef, useState } from "react";
import type { GestureResponderEvent, PressableProps, View } from "react-native";
import { type Control, controlCame } from "../platform/controls";
import { fingerPressed, readerPressed } from "../platform/kept-focus";
import { isReaderPress } from "../platform/reader-focus";
import { controlDrawn } from "../platform/told-change";
import { OwnDialog } from "./Hush";
import { ShownPage } from "./OnePage";

/** Whoever listens, or goes by keys, hears what came of a press, and keeps their place when the control goes. */
export function useKeptFocus(props: PressableProps & { ref?: Ref<View> }) {
  const { ref, onPress } = props;
  const place = { page: use(ShownPage), dialog: use(OwnDialog) };
  const control = useRef<Control>({ view: null, ...place, props }).current;
  useImperativeHandle(ref, () => control.view as View, [control]);
  useLayoutEffect(() => controlDrawn(control, props));
  const canBeNamed = !!onPress && !props["aria-hidden"];
  useLayoutEffect(() => (canBeNamed ? controlCame(control) : undefined), [control, canBeNamed]);

  const [setView] = useState(() => (view: View | null) => {
    control.view = view;
  });
  return {
    ref: setView,
    onPress:
      onPress &&
      ((event: GestureResponderEvent) => {
        if (!isReaderPress(event)) fingerPressed();
        else if (!readerPressed(control)) return;
        onPress(event);
      }),
  };
}
