import { createListeners } from "../store";

const listeners = createListeners<boolean>();
/** What hides the app besides the browser's own tabs: a system page, or the home button. */
const covers = new Set<string>();
let wasActive = isAppActive();

export function isAppActive(): boolean {
  return covers.size === 0 && document.visibilityState === "visible";
}

export const onAppActive = (listener: (active: boolean) => void) => listeners.subscribe(listener);

const focus = createListeners<void>();
let hasFocus = true;

export const isAppFocused = () => isAppActive() && hasFocus;

export const onAppFocus = (listener: () => void) => focus.subscribe(listener);

/** Gives the app its focus, or takes it away while something of the phone's lies over the app. */
export function focusApp(focused: boolean): void {
  hasFocus = focused;
  if (focused) focus.tell();
}

/** Puts something before the app, or takes it away; the app hears of it as on a phone. */
export function coverApp(cover: string, covered: boolean): void {
  if (covered) covers.add(cover);
  else covers.delete(cover);
  tellChange();
}

function tellChange() {
  if (isAppActive() === wasActive) return;
  wasActive = !wasActive;
  listeners.tell(wasActive);
  // On a phone the focus follows, unless a dialog has it.
  if (isAppFocused()) focus.tell();
}

document.addEventListener("visibilitychange", tellChange);
