import { Linking } from "react-native";
import { answerOr } from "../native-answer";
import { openOnce } from "../open-once";

/** Opens the phone's list of keyboards; fails where the phone knows no such page. */
export const openInputMethodSettings = (): Promise<void> =>
  openOnce("input methods", async () =>
    answerOr(undefined, Linking.sendIntent("android.settings.INPUT_METHOD_SETTINGS")),
  );

/** Opens the app's own page in the phone's settings. */
export const openAppDetails = (): Promise<void> =>
  openOnce("app details", async () => answerOr(undefined, Linking.openSettings()));
