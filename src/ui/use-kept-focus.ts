import {
  type Ref,
  use,
  useEffect,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  useState,
} from "react";
import type { GestureResponderEvent, PressableProps, View } from "react-native";
import { announce } from "../platform/announce";
import {
  type Control,
  controlCame,
  controlPressed,
  fingerPressed,
  isFocused,
} from "../platform/kept-focus";
import { isReaderPress } from "../platform/reader-focus";
import { OwnDialog } from "./Hush";
import { ShownPage } from "./OnePage";

/** What comes of a press shows by then; later it changes by itself. */
const COMES_MS = 8000;

/**
 * Whoever listens keeps their place when the control that they have pressed goes. While it stays, and says something
 * else then, they hear that.
 */
export function useKeptFocus(props: PressableProps & { ref?: Ref<View> }) {
  const { ref, onPress, disabled } = props;
  const control = useRef<Control>({
    view: null,
    page: use(ShownPage),
    dialog: use(OwnDialog),
    isResting: false,
    name: "",
  }).current;
  useImperativeHandle(ref, () => control.view as View, [control]);
  const canBeNamed = !!onPress && !props["aria-hidden"];
  useLayoutEffect(() => (canBeNamed ? controlCame(control) : undefined), [control, canBeNamed]);

  const name = props["aria-label"] ?? props.accessibilityLabel ?? "";
  const value = props["aria-valuetext"] ?? "";
  const isBusy = !!props["aria-busy"];
  // A screen reader tells by itself when one of these has changed.
  const hasState = [props["aria-expanded"], props["aria-selected"], props["aria-checked"]].some(
    (state) => state !== undefined,
  );
  useLayoutEffect(() => {
    control.isResting = !!disabled;
    control.name = name;
  });
  const heard = useRef({ name, value, at: 0 }).current;
  useEffect(() => {
    const words =
      name === heard.name
        ? value !== heard.value && value
        : [name, value].filter(Boolean).join(", ");
    // "…" says nothing.
    const news = words && /[\p{L}\p{N}]/u.test(words) && words;
    // What it started can take its time.
    const isAwaited = Date.now() - heard.at < COMES_MS;
    if (isBusy && isAwaited) heard.at = Date.now();
    if (isBusy) return;
    Object.assign(heard, { name, value });
    if (news && isAwaited && !hasState && isFocused(control)) announce(news);
  }, [name, value, isBusy, hasState, control, heard]);

  const [setView] = useState(() => (view: View | null) => {
    control.view = view;
  });
  return {
    ref: setView,
    onPress:
      onPress &&
      ((event: GestureResponderEvent) => {
        heard.at = Date.now();
        if (isReaderPress(event)) controlPressed(control, Date.now());
        else fingerPressed();
        onPress(event);
      }),
  };
}
