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
import { speakInFront } from "../platform/in-front";
import {
  type Control,
  controlCame,
  controlPressed,
  fingerPressed,
  isFocused,
} from "../platform/kept-focus";
import { isSeen } from "../platform/press-meant";
import { isFocusPress, isReaderPress } from "../platform/reader-focus";
import { OwnDialog } from "./Hush";
import { PASSING_MS, ShownPage } from "./OnePage";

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
    isOpen: false,
    foundAt: 0,
    name: "",
  }).current;
  useImperativeHandle(ref, () => control.view as View, [control]);
  const canBeNamed = !!onPress && !props["aria-hidden"];
  useLayoutEffect(() => (canBeNamed ? controlCame(control) : undefined), [control, canBeNamed]);

  const name = props["aria-label"] ?? props.accessibilityLabel ?? "";
  const value = props["aria-valuetext"] ?? "";
  const isBusy = !!props["aria-busy"];
  const isResting = !!disabled;
  const isOpen = props["aria-expanded"] === true;
  // A screen reader tells by itself when one of these has changed, but not that something is chosen no more.
  const hasState =
    props["aria-expanded"] !== undefined ||
    props["aria-checked"] !== undefined ||
    props["aria-selected"] === true;
  useLayoutEffect(() => {
    Object.assign(control, { name, isResting, isOpen });
  });
  const heard = useRef({ name, value, pressedAt: 0, isAwaited: false }).current;
  useEffect(() => {
    // What it has started can take its time.
    const isAwaited = heard.isAwaited || Date.now() - heard.pressedAt < COMES_MS;
    heard.isAwaited = isAwaited && (isBusy || isResting);
    const isSame = name === heard.name && value === heard.value;
    if (isBusy || isSame) return;
    const news = name === heard.name ? value : [name, value].filter(Boolean).join(", ");
    const hear = () => Object.assign(heard, { name, value });
    // "…" says nothing.
    if (!isAwaited || hasState || !/[\p{L}\p{N}]/u.test(news)) return void hear();
    const speak = () => {
      hear();
      if (isFocused(control)) announce(news);
    };
    let stop = () => {};
    const timer = setTimeout(() => {
      stop = speakInFront(control.dialog, speak);
    }, PASSING_MS);
    return () => {
      clearTimeout(timer);
      stop();
    };
  }, [name, value, isBusy, isResting, hasState, control, heard]);

  const [setView] = useState(() => (view: View | null) => {
    control.view = view;
  });
  return {
    ref: setView,
    onPress:
      onPress &&
      ((event: GestureResponderEvent) => {
        // Meant for what had the focus before: nobody has heard of this one yet.
        if (isFocusPress(event) && !isSeen(Date.now() - control.foundAt)) return;
        heard.pressedAt = Date.now();
        if (isReaderPress(event)) controlPressed(control, Date.now());
        else fingerPressed();
        onPress(event);
      }),
  };
}
