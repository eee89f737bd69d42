import { coverApp } from "../../src/platform/app-life/app-state";
import { createStore } from "../../src/platform/store";

/** Whether the phone shows its home screen in place of the app. */
export const homeScreen = createStore(false);

export function showHomeScreen(shown: boolean): void {
  homeScreen.set(shown);
  coverApp("home screen", shown);
}
