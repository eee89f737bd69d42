import type { RefObject } from "react";
import type { GestureResponderEvent, PressableProps } from "react-native";
import { REST_MS, wordsOf } from "./press-meant";

/** The browser itself tells what stands at a place. */
export function placesChanged(): void {}

/** When the user last pressed anything. */
let actedAt = 0;
/** What rested as the finger came down on it. Leaving a field can wake it before the finger has gone. */
let resting: Element | null = null;
for (const kind of ["pointerdown", "keydown"]) {
  addEventListener(
    kind,
    ({ target }) => {
      actedAt = Date.now();
      resting = target instanceof Element ? target.closest("[aria-disabled=true]") : null;
    },
    { capture: true },
  );
}

// A key that is held presses a button again and again, and by then the focus is on another.
addEventListener(
  "keydown",
  (event) => {
    if (event.repeat && event.target instanceof HTMLButtonElement) event.preventDefault();
  },
  { capture: true },
);

/** When a dialog has gone by itself, a finger can be on its way to it: what lay below it is covered at first. */
export function dialogGone(): void {
  if (Date.now() - actedAt >= REST_MS) coverPlace("inset: 0");
}

function coverPlace(place: string): HTMLElement {
  const cover = document.createElement("div");
  cover.style.cssText = `position: fixed; z-index: 99999; ${place}`;
  document.body.append(cover);
  setTimeout(() => cover.remove(), REST_MS);
  return cover;
}

/**
 * For what costs something. Once its answer has come, and what this gives is called, the button that was pressed for
 * it would cost the same again: it is covered at first.
 */
export function pressPays(): () => void {
  const paid = pressed;
  return () => {
    if (pressed?.button === paid?.button) pressed?.rest();
  };
}

/**
 * Leaves a button only those presses that were meant for it. On another page it is another one. What comes where the
 * finger has pressed is covered at first.
 */
export function useOwnPress({ onPress }: PressableProps, page: RefObject<unknown>) {
  if (!onPress) return {};
  return {
    onPress(event: GestureResponderEvent) {
      // Of a key on a tab, a switch or a choice the kit hands over what the browser tells, as it is.
      const click = (event.nativeEvent ?? event) as unknown as MouseEvent;
      const button = event.currentTarget as unknown as Element;
      // Keys press without a place.
      if (click.detail > 0) {
        if (button === resting) return;
        // A busy page hears the second tap before it has drawn anything.
        if (pressed?.covers(click)) return;
        pressed?.end();
        pressed = watchPlace(button, page, click);
      }
      onPress(event);
    },
  };
}

/** The place of the last press. */
let pressed: ReturnType<typeof watchPlace> | undefined;

// Who scrolls moves the place with their own hand, and would pull at the cover in place of the page.
for (const scroll of ["wheel", "touchmove"]) {
  window.addEventListener(scroll, () => pressed?.end(), { capture: true, passive: true });
}

/** Who waits for an answer longer than this has taken the finger away. */
const WATCH_MS = 8000;

/** Once something else stands where the finger has pressed, a cover keeps the finger off it for a moment. */
function watchPlace(
  button: Element,
  page: RefObject<unknown>,
  { clientX: x, clientY: y }: MouseEvent,
) {
  // What has unfolded something folds it again.
  const sayings = () =>
    `${wordsOf(button.getAttribute("aria-label") ?? button.textContent)} ${button.ariaExpanded}`;
  const words = sayings();
  const shown = page.current;
  const isThere = () =>
    page.current === shown &&
    button.contains(document.elementFromPoint(x, y)) &&
    // While it is busy it may say so.
    (button.ariaDisabled === "true" || sayings() === words);

  let cover: HTMLElement | undefined;
  const until = Date.now() + WATCH_MS;
  let isWatched = true;
  function rest() {
    if (!isWatched) return;
    isWatched = false;
    cover = coverPlace(`left: ${x - 24}px; top: ${y - 24}px; width: 48px; height: 48px`);
  }
  function look() {
    if (!isThere()) rest();
  }
  function lookOn() {
    look();
    if (isWatched && Date.now() < until) requestAnimationFrame(lookOn);
  }
  requestAnimationFrame(lookOn);
  return {
    button,
    rest,
    covers({ clientX, clientY }: MouseEvent): boolean {
      look();
      return cover !== undefined && document.elementFromPoint(clientX, clientY) === cover;
    },
    end() {
      isWatched = false;
      cover?.remove();
    },
  };
}
