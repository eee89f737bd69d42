import { createStore } from "./store";

/** The dialogs that are open, the phone's own too. One number can stand there twice: the phone's. */
const dialogs = createStore<readonly { number: number }[]>([]);

/** Whatever of the phone's own lies over the app's pages. The app's own dialogs may lie there, too. */
export const PHONE_DIALOG = 1;

let latest = PHONE_DIALOG;

/** Each dialog that opens has a higher number. That of the app's pages is 0. */
export const numberDialog = (): number => ++latest;

/** A dialog that has closed keeps the word so long: first a screen reader names where the user is again. */
const LEAVES_MS = 300;

/** Keeps what lies below a dialog from speaking, until the answer is called. */
export function dialogOpened(number: number): () => void {
  const dialog = { number };
  dialogs.set([...dialogs.get(), dialog]);
  return () => {
    setTimeout(() => dialogs.set(dialogs.get().filter((other) => other !== dialog)), LEAVES_MS);
  };
}

/** The dialog that lies over all others; 0 for none. */
export const frontDialog = {
  get: () => Math.max(0, ...dialogs.get().map(({ number }) => number)),
  subscribe: dialogs.subscribe,
};

/** Speaks as soon as nothing lies over that dialog (0 for the app's pages). */
export function speakInFront(dialog: number, speak: () => void): void {
  const look = () => {
    if (frontDialog.get() > dialog) return;
    stop();
    speak();
  };
  const stop = frontDialog.subscribe(look);
  look();
}

/** What only passes is over by then, and the focus has found its place: that is spoken, too. */
const SETTLES_MS = 500;

/** For what has come of a press. */
export function speakSettled(dialog: number, speak: () => void): void {
  setTimeout(() => speakInFront(dialog, speak), SETTLES_MS);
}
