/** What earlier builds have left in the store, brought to where this one looks for it. */
import { setSharedItem } from "../../platform/keyboard-side/shared-storage";
import { LEGACY_PUBLIC_API_URLS, PUBLIC_API_BASE_URL } from "../http/api-servers";
import { OWN_KEYS } from "./own-keys";
import { parseSettingsJson, writeSettings } from "./settings-json";
import type { Texts } from "./shared-config";
import { SHARED_KEYS } from "./shared-keys";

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

/** They had keys of their own. */
async function takeOwnTextsIn(stored: Texts): Promise<void> {
  const found = Object.values(OWN_KEYS).filter((key) => stored[key]);
  if (found.length === 0) return;
  const taken = parseSettingsJson(stored[SHARED_KEYS.settingsJson] ?? "");
  const left = found.filter((key) => taken[key] === undefined);
  await writeSettings(Object.fromEntries(left.map((key) => [key, stored[key]])));
  await Promise.all(found.map((key) => setSharedItem(key, "")));
}
