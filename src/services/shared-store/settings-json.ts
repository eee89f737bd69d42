import { getSharedItem, setSharedItem } from "../../platform/keyboard-side/shared-storage";
import { createQueue } from "../../platform/queue";
import { fieldsOf } from "../http/json-record";
import { SHARED_KEYS } from "./shared-keys";

/** Flags that several screens keep together in one record. */
interface SettingsJson {
  startup_dismiss_accessibility?: boolean;
  startup_dismiss_keyboard?: boolean;
  home_setup_dismissed?: boolean;
  /** The chosen avatar, 1 to 4. */
  profile_avatar?: number;
}

/** Anything that is no record counts as an empty one. */
export function parseSettingsJson(text: string): SettingsJson {
  try {
    return fieldsOf(JSON.parse(text));
  } catch {
    return {};
  }
}

const inTurn = createQueue();

/**
 * Sets one member and keeps the others; gives the whole record's text. Writes wait for each other:
 * two at once would read the same record, and the later would undo the earlier.
 */
export const writeSetting = <K extends keyof SettingsJson>(
  name: K,
  value: SettingsJson[K],
): Promise<string> =>
  inTurn(async () => {
    const settings = parseSettingsJson(await getSharedItem(SHARED_KEYS.settingsJson));
    const text = JSON.stringify({ ...settings, [name]: value });
    await setSharedItem(SHARED_KEYS.settingsJson, text);
    return text;
  });
