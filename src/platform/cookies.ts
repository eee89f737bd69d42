import { NativeModules } from "react-native";
import { quietly } from "./quietly";

/**
 * Deletes all cookies. The app's own calls neither keep nor send any, but a phone does so by itself for pictures,
 * clips, sockets and web pages.
 */
export const forgetCookies = () =>
  quietly(() => NativeModules.Networking?.clearCookies?.(() => {}));
