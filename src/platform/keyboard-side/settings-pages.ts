import { Linking } from "react-native";
import { answerOr } from "../native-answer";

/** Opens the phone's list of keyboards; fails where the phone knows no such page. */
export const openInputMethodSettings = async (): Promise<void> =>
  answerOr(undefined, Linking.sendIntent("android.settings.INPUT_METHOD_SETTINGS"));

/** Opens the app's own page in the phone's settings. */
export const openAppDetails = async (): Promise<void> =>
  answerOr(undefined, Linking.openSettings());
