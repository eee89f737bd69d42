import { BackHandler } from "react-native";

/**
 * Hears the phone's back button. The newest listener is asked first; one that answers true has used
 * the press, and the older ones never hear of it.
 */
export function onBack(listener: () => boolean): () => void {
  const subscription = BackHandler.addEventListener("hardwareBackPress", listener);
  return () => subscription.remove();
}
