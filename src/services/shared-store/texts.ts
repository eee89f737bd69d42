/** The texts of the store by their keys, whether they lie there by themselves or in the app's own record. */

import type { SharedKey } from "../../platform/keyboard-side/shared-keys";
import { getSharedItem, setSharedItem } from "../../platform/keyboard-side/shared-storage";
import { textOf } from "../http/json-record";
import { OWN_KEYS, type OwnKey } from "./own-keys";
import { readSettings, writeSettings } from "./settings-json";

export type TextKey = SharedKey | OwnKey;

const isOwn = (key: string): key is OwnKey => Object.values<string>(OWN_KEYS).includes(key);

/** "" when there is none. */
export const readText = async (key: TextKey): Promise<string> =>
  isOwn(key) ? textOf((await readSettings())[key]) : getSharedItem(key);

export const writeText = (key: TextKey, text: string): Promise<void> => writeTexts([key], text);

/** Has all of these keys hold the same text. One that can't be stored holds up no other. */
export async function writeTexts(keys: readonly TextKey[], text: string): Promise<void> {
  const own = keys.filter(isOwn).map((key) => [key, text]);
  const writes = await Promise.allSettled([
    own.length > 0 && writeSettings(Object.fromEntries(own)),
    ...keys.filter((key) => !isOwn(key)).map((key) => setSharedItem(key, text)),
  ]);
  for (const write of writes) if (write.status === "rejected") throw write.reason;
}
