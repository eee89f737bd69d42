import { AppState } from "react-native";
import { dialogOpened, PHONE_DIALOG } from "../in-front";
import { heedTimeZone } from "./time-zone";

// The first to listen: whoever acts on a return may write times.
AppState.addEventListener("change", (state) => {
  if (state === "active") heedTimeZone();
});

/** Whether the app is the one in front. */
export const isAppActive = () => AppState.currentState === "active";

/** Tells each time the app leaves the front (false) or returns to it (true). */
export function onAppActive(listener: (active: boolean) => void): () => void {
  const subscription = AppState.addEventListener("change", (state) => listener(state === "active"));
  return () => subscription.remove();
}

let hasFocus = true;
let regain = () => {};
AppState.addEventListener("blur", () => {
  if (hasFocus) regain = dialogOpened(PHONE_DIALOG);
  hasFocus = false;
});
AppState.addEventListener("focus", () => {
  regain();
  hasFocus = true;
});

/** Whether the app is in front, with no dialog of the phone's over it. */
export const isAppFocused = () => isAppActive() && hasFocus;

/** Tells each time the user gets back to the app, also from a dialog of the phone that left it in front. */
export function onAppFocus(listener: () => void): () => void {
  const subscription = AppState.addEventListener("focus", listener);
  return () => subscription.remove();
}
