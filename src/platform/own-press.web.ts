import { useLayoutEffect, useRef } from "react";
import type { GestureResponderEvent, PressableProps } from "react-native";
import { REST_MS, wordsOf } from "./press-meant";

/** The browser itself tells what stands at a place. */
export function placesChanged(): void {}

/** Leaves a button only those presses that were meant for it: what comes in its place is covered at first. */
export function useOwnPress({ onPress }: PressableProps, page: unknown): PressableProps {
  const shown = useRef(page);
  useLayoutEffect(() => {
    shown.current = page;
  }, [page]);
  if (!onPress) return {};
  return {
    onPress(event: GestureResponderEvent) {
      const click = event.nativeEvent as unknown as MouseEvent;
      const button = event.currentTarget as unknown as Element;
      // Keys press without a place.
      if (click.detail > 0) watchPlace(button, () => shown.current === page, click);
      onPress(event);
    },
  };
}

/** Far less than between two taps. */
const LOOK_MS = 30;

/** Who waits for an answer longer than this has taken the finger away. */
const WATCH_MS = 8000;

let endWatch = () => {};

/** Once something else stands where the finger has pressed, a cover keeps the finger off it for a moment. */
function watchPlace(
  button: Element,
  isOnPage: () => boolean,
  { clientX: x, clientY: y }: MouseEvent,
): void {
  endWatch();
  const sayings = () => wordsOf(button.getAttribute("aria-label") ?? button.textContent);
  const words = sayings();
  const isThere = () =>
    isOnPage() &&
    button.contains(document.elementFromPoint(x, y)) &&
    // While it is busy it may say so.
    (button.ariaDisabled === "true" || sayings() === words);

  const cover = document.createElement("div");
  cover.style.cssText = `position: fixed; z-index: 99999; left: ${x - 24}px; top: ${y - 24}px; width: 48px; height: 48px`;
  const look = setInterval(() => {
    if (isThere()) return;
    clearInterval(look);
    document.body.append(cover);
    setTimeout(() => cover.remove(), REST_MS);
  }, LOOK_MS);
  const giveUp = setTimeout(() => clearInterval(look), WATCH_MS);
  endWatch = () => {
    clearInterval(look);
    clearTimeout(giveUp);
    cover.remove();
  };
}
