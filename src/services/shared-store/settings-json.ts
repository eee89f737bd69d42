import { SHARED_KEYS } from "../../platform/keyboard-side/shared-keys";
import { getSharedItem, setSharedItem } from "../../platform/keyboard-side/shared-storage";
import { parseJson } from "../../platform/parse-json";
import { createQueue } from "../../platform/queue";
import { fieldsOf } from "../http/json-record";
import type { OwnKey } from "./own-keys";

/** The app's own record in the store: flags that several screens keep there together, and its own texts. */
interface SettingsJson extends Partial<Record<OwnKey, string>> {
  startup_dismiss_accessibility?: boolean;
  startup_dismiss_keyboard?: boolean;
  home_setup_dismissed?: boolean;
  /** The chosen avatar, 1 to 4. */
  profile_avatar?: number;
}

/** Anything that is no record counts as an empty one. */
export const parseSettingsJson = (text: string): SettingsJson => fieldsOf(parseJson(text));

const inTurn = createQueue();

const read = async () => parseSettingsJson(await getSharedItem(SHARED_KEYS.settingsJson));

/** The record with all that was written before. */
export const readSettings = (): Promise<SettingsJson> => inTurn(read);

/**
 * Sets some members and keeps the others. Writes wait for each other: two at once would read the same
 * record, and the later would undo the earlier.
 */
export const writeSettings = (changes: SettingsJson): Promise<void> =>
  inTurn(async () => {
    const settings = { ...(await read()), ...changes };
    await setSharedItem(SHARED_KEYS.settingsJson, JSON.stringify(settings));
  });

export const writeSetting = <K extends keyof SettingsJson>(
  name: K,
  value: SettingsJson[K],
): Promise<void> => writeSettings({ [name]: value });
