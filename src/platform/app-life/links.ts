import { Linking } from "react-native";
import { openOnce } from "../open-once";

/** The link that started the app, if one did. */
export const initialLink = (): Promise<string | null> => Linking.getInitialURL();

/** Hears of each link that is opened while the app runs. */
export function onLink(listener: (url: string) => void): () => void {
  const subscription = Linking.addEventListener("url", ({ url }) => listener(url));
  return () => subscription.remove();
}

/** Opens an address outside the app; fails when no app of the phone takes it. */
export const openAddress = (url: string): Promise<void> =>
  openOnce(url, async () => {
    await Linking.openURL(url);
  });
