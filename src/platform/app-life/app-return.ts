import { AppState } from "react-native";
import { onAppActive } from "./app-state";

/** Acts on each return of the app to the front; the answer stops it. */
export const onReturn = (act: () => void): (() => void) =>
  onAppActive((active) => {
    if (active) act();
  });

/** Waits while the app is behind others, where Android lets it open nothing: neither a question nor another app. */
export async function inFront(): Promise<void> {
  if (AppState.currentState !== "background") return;
  await new Promise<void>((resolve) => {
    const stop = onReturn(() => {
      stop();
      resolve();
    });
  });
}
