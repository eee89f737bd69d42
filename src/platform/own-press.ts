import { useEffect, useMemo, useRef } from "react";
import type { GestureResponderEvent, PressableProps } from "react-native";
import { lastPress } from "./last-press";
import { isMeant, wordsOf } from "./press-meant";

let changedAt = 0;

/** What lay below something can be pressed again: a dialog has gone, or a page has come back. */
export function placesChanged(): void {
  changedAt = Date.now();
}

/** Leaves a button only those presses that were meant for it. On another page it is another one. */
export function useOwnPress({ onPress, ...props }: PressableProps, page: unknown): PressableProps {
  const control = useRef(null);
  const words = wordsOf(props["aria-label"] ?? props.accessibilityLabel);
  // biome-ignore lint/correctness/useExhaustiveDependencies: with other words it does something else
  const button = useMemo(() => ({ cameAt: 0 }), [page, words]);
  useEffect(() => {
    button.cameAt = Date.now();
  }, [button]);
  if (!onPress) return {};
  return {
    onPress(event: GestureResponderEvent) {
      const { pageX: x, pageY: y } = event.nativeEvent;
      const press = { control, button, x, y, at: Date.now() };
      const last = lastPress.current;
      // What was pressed there itself hasn't moved there, whatever else has.
      const cameAt = last?.control === control ? button.cameAt : Math.max(button.cameAt, changedAt);
      // A screen reader presses what it has named, wherever that is.
      const isTouch = x !== undefined;
      if (isTouch && !isMeant(press, last, cameAt)) return;
      lastPress.current = isTouch ? press : null;
      onPress(event);
    },
  };
}
