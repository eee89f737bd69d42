import { AppState } from "react-native";

/** Whether the app is the one in front. */
export const isAppActive = () => AppState.currentState === "active";

/** Tells each time the app leaves the front (false) or returns to it (true). */
export function onAppActive(listener: (active: boolean) => void): () => void {
  const subscription = AppState.addEventListener("change", (state) => listener(state === "active"));
  return () => subscription.remove();
}

/** Tells each time the user gets back to the app, also from a dialog of the phone that left it in front. */
export function onAppFocus(listener: () => void): () => void {
  const subscription = AppState.addEventListener("focus", listener);
  return () => subscription.remove();
}
