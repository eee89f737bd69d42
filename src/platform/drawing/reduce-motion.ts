import { AccessibilityInfo } from "react-native";
import { createStore } from "../store";

/** Whether the system asks for less motion; false until it has answered. */
export const reduceMotion = createStore(false);

let changed = false;

AccessibilityInfo.addEventListener("reduceMotionChanged", (on) => {
  changed = true;
  reduceMotion.set(on);
});

AccessibilityInfo.isReduceMotionEnabled().then(
  (on) => {
    // A change that came first is newer than this answer.
    if (!changed) reduceMotion.set(on);
  },
  () => {},
);
