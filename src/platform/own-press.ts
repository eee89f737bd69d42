import { type RefObject, useLayoutEffect, useRef } from "react";
import type { GestureResponderEvent, PressableProps } from "react-native";
import { lastPress } from "./last-press";
import { isMeant, isSeen, REST_MS, wordsOf } from "./press-meant";
import { isReaderPress } from "./reader-focus";
import { steadyNow } from "./steady-clock";

let changedAt = Number.NEGATIVE_INFINITY;

/** Other things stand at some places: a list has moved, or another page is seen. */
export function placesChanged(): void {
  changedAt = steadyNow();
}

let frontAt = Number.NEGATIVE_INFINITY;

/** Back would lead out of something else by now: a page, or a dialog. */
export function frontChanged(): void {
  frontAt = steadyNow();
}

/** Whether the phone's back was meant for what is in front, and not for what was there half a second ago. */
export const isBackMeant = () => isSeen(steadyNow() - frontAt);

/**
 * What lay below a dialog can be pressed again. When the dialog has gone by itself, a finger can be on its way to
 * it, wherever that is.
 */
export function dialogGone(): void {
  frontChanged();
  placesChanged();
  const last = lastPress.current;
  if (last && isSeen(changedAt - last.at)) last.bareAt = changedAt;
}

export interface OwnPressProps extends PressableProps {
  /** Who presses it twice means both, like a heart that is given and taken back. */
  isSwitch?: boolean;
}

/** Leaves a button only those presses that were meant for it. */
export function useOwnPress(
  { onPress, isSwitch, ...props }: OwnPressProps,
  page: RefObject<unknown>,
) {
  const words = wordsOf(props["aria-label"] ?? props.accessibilityLabel);
  // What has unfolded something folds it again, and what has rested is done with what it was pressed for.
  const rests = Boolean(props.disabled || props["aria-busy"]);
  const job = isSwitch ? "" : [words, props["aria-expanded"], rests].join();
  const button = useRef({ job: { cameAt: 0 } }).current;
  // Before all other effects: a tap that has waited while the page was drawn doesn't wait for those.
  // biome-ignore lint/correctness/useExhaustiveDependencies: by these it is known
  useLayoutEffect(() => {
    button.job = { cameAt: steadyNow() };
  }, [button, job]);
  if (!onPress) return {};
  return {
    onPress(event: GestureResponderEvent) {
      // Screen readers and keyboards press what they have named, wherever that is.
      if (isReaderPress(event)) {
        lastPress.current = null;
        return onPress(event);
      }
      const { pageX: x, pageY: y } = event.nativeEvent;
      // A busy phone hears a press late, but tells by the same clock when the finger was there.
      const press = { button, job: button.job, page: page.current, x, y, at: event.timeStamp };
      const last = lastPress.current;
      const isBare = last?.bareAt !== undefined && press.at - last.bareAt < REST_MS;
      // By this a walk in the browser notices that nothing came of its press.
      if (isBare || !isMeant(press, last, changedAt)) return event.preventDefault();
      lastPress.current = press;
      onPress(event);
      // Nobody has seen what came of it before that is drawn, which takes a busy phone a while.
      press.at = Number.NaN;
      requestAnimationFrame(() => {
        press.at = steadyNow();
      });
    },
  };
}
