import { NativeEventEmitter, NativeModules } from "react-native";
import type { NativeEvents } from "./native-events.types";

/** Listens to an event of the keyboard's side; the answer stops it. */
export function onNativeEvent<E extends keyof NativeEvents>(
  event: E,
  listener: (payload: NativeEvents[E]) => void,
): () => void {
  const { SharedStorage } = NativeModules;
  if (!SharedStorage) return () => {};
  const subscription = new NativeEventEmitter(SharedStorage).addListener(event, (payload) =>
    listener(payload as NativeEvents[E]),
  );
  return () => subscription.remove();
}
