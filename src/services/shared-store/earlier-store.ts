/** What earlier builds have left in the store, brought to where this one looks for it. */

import { SHARED_KEYS } from "../../platform/keyboard-side/shared-keys";
import { findSharedItem, setSharedItem } from "../../platform/keyboard-side/shared-storage";
import { LEGACY_PUBLIC_API_URLS, PUBLIC_API_BASE_URL } from "../http/api-servers";
import { OWN_KEYS, type OwnKey } from "./own-keys";
import { parseSettingsJson, writeSettings } from "./settings-json";
import type { Texts } from "./shared-config";

/** An earlier server may be gone: its people are at the present one. */
export const presentServer = (address: string): string =>
  LEGACY_PUBLIC_API_URLS.includes(address.replace(/\/+$/, "")) ? PUBLIC_API_BASE_URL : address;

/** Gives the store's texts as they are afterwards. What can't be stored now is brought over at a later start. */
export async function bringUpToDate(stored: Texts): Promise<Texts> {
  await takeOwnTextsIn(stored).catch(() => {});
  const before = stored[SHARED_KEYS.apiBaseUrl] ?? "";
  const address = presentServer(before);
  // The keyboard goes by it too.
  if (address !== before) await setSharedItem(SHARED_KEYS.apiBaseUrl, address).catch(() => {});
  return { ...stored, [SHARED_KEYS.apiBaseUrl]: address };
}

/** They had keys of their own, which some hosts keep, but leave out where they tell of all. */
async function takeOwnTextsIn(stored: Texts): Promise<void> {
  const keys = Object.values(OWN_KEYS);
  const taken = parseSettingsJson(stored[SHARED_KEYS.settingsJson] ?? "");
  const isNew = (key: OwnKey) => taken[key] === undefined;
  // All are taken at once. A phone on which the app has never run has none.
  const mayHideSome = keys.every(isNew) && Boolean(stored[SHARED_KEYS.permissionsDeclared]);
  const look = async (key: OwnKey) =>
    [key, stored[key] || (mayHideSome && (await findSharedItem(key))) || ""] as const;
  const found = (await Promise.all(keys.map(look))).filter(([, text]) => text);
  if (found.length === 0) return;
  await writeSettings(Object.fromEntries(found.filter(([key]) => isNew(key))));
  await Promise.all(found.map(([key]) => setSharedItem(key, "")));
}
