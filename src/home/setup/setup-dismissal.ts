import { getSharedItem } from "../../platform/keyboard-side/shared-storage";
import { parseSettingsJson, writeSetting } from "../../services/shared-store/settings-json";
import { SHARED_KEYS } from "../../services/shared-store/shared-keys";

/** Whether the user wants to hear no more of what the keyboard still needs. */
export const readHomeSetupDismissed = async (): Promise<boolean> =>
  parseSettingsJson(await getSharedItem(SHARED_KEYS.settingsJson)).home_setup_dismissed === true;

export const dismissHomeSetupNotices = () => writeSetting("home_setup_dismissed", true);
