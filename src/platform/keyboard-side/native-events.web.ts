import { createListeners } from "../store";
import type { NativeEvents } from "./native-events.types";

const events: {
  [E in keyof NativeEvents]: ReturnType<typeof createListeners<NativeEvents[E]>>;
} = {
  ChatCaptureResult: createListeners(),
  KiruShare: createListeners(),
  KiruAccessibilityDisclosure: createListeners(),
};

export function onNativeEvent<E extends keyof NativeEvents>(
  event: E,
  listener: (payload: NativeEvents[E]) => void,
): () => void {
  return events[event].subscribe(listener);
}

/** Raises an event as the keyboard's side does. */
export function raiseNativeEvent<E extends keyof NativeEvents>(
  event: E,
  payload: NativeEvents[E],
): void {
  events[event].tell(payload);
}
