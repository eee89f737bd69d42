import { getSharedItem } from "../platform/shared-storage";
import { checkGrant, type GrantKind } from "../services/grants";
import { parseSettingsJson } from "../services/settings-json";
import { SHARED_KEYS } from "../services/shared-keys";

/** A check that fails counts as not granted. */
const isGranted = (kind: GrantKind) => checkGrant(kind).catch(() => false);

/** Whether the app still has to lead the user to a grant of the keyboard when it starts. */
export async function hasPendingGrantGuides(): Promise<boolean> {
  const settings = parseSettingsJson(await getSharedItem(SHARED_KEYS.settingsJson).catch(() => ""));
  const keyboardReady = (await isGranted("enableIme")) && (await isGranted("defaultIme"));

  const wantsKeyboard = settings.startup_dismiss_keyboard !== true;
  if (wantsKeyboard && !(keyboardReady && (await isGranted("mic")))) return true;

  const wantsAccessibility = settings.startup_dismiss_accessibility !== true;
  return wantsAccessibility && !keyboardReady && !(await isGranted("accessibility"));
}
