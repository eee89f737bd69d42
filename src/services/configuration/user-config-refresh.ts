import { getSharedItem, setSharedItem } from "../../platform/keyboard-side/shared-storage";
import type { Session } from "../http/session";
import { watchChoices } from "../shared-store/choices";
import { SHARED_KEYS } from "../shared-store/shared-keys";
import { fetchUserConfig, fetchUserConfigVersion, patchUserConfig } from "./config-client";
import type { UserConfigData, UserConfigEnvelope } from "./user-config-record";

/** The new settings as far as the shell holds them too. */
type SharedPatch = Partial<Omit<UserConfigData, "appearance" | "suggest_place">>;

/** Of which settings this device has a newer value than the server had. */
type IsNewerHere = (key: string) => boolean;

export interface UserConfigRefresh {
  envelope: UserConfigEnvelope | null;
  updated: boolean;
  sharedPatch: SharedPatch | null;
}

const UNCHANGED: UserConfigRefresh = { envelope: null, updated: false, sharedPatch: null };

/** Takes over the user's settings when they changed on another device. */
export async function refreshUserConfig(session: Session): Promise<UserConfigRefresh> {
  const isNewerHere = watchChoices();
  try {
    const version = await fetchUserConfigVersion(session);
    if (version === (await readCachedUserConfigVersion())) return UNCHANGED;
    const envelope = await fetchUserConfig(session);
    const sharedPatch = await applyUserConfigEnvelope(envelope, isNewerHere);
    return { envelope, updated: true, sharedPatch };
  } catch {
    return UNCHANGED;
  }
}

/** The version last applied; 0, which the server never has, when there is none. */
export async function readCachedUserConfigVersion(): Promise<number> {
  const version = Number.parseInt(await getSharedItem(SHARED_KEYS.userConfigVersion), 10);
  return version >= 1 ? version : 0;
}

export const writeCachedUserConfigVersion = (version: number) =>
  setSharedItem(SHARED_KEYS.userConfigVersion, String(version));

export async function applyUserConfigEnvelope(
  envelope: UserConfigEnvelope,
  isNewerHere: IsNewerHere,
): Promise<SharedPatch> {
  await applyUserConfigToSharedStorage(envelope.data, isNewerHere);
  // Last, so that settings that were stored only in part are fetched again.
  await writeCachedUserConfigVersion(envelope.version);
  const { appearance, suggest_place, ...shared } = envelope.data;
  return Object.fromEntries(Object.entries(shared).filter(([key]) => !isNewerHere(key)));
}

export async function applyUserConfigToSharedStorage(
  data: UserConfigData,
  isNewerHere: IsNewerHere,
): Promise<void> {
  for (const [key, value] of Object.entries(data)) {
    if (!isNewerHere(key)) await setSharedItem(key, String(value));
  }
}

/** Tells the server of settings that the shared store has already. */
export async function syncUserConfigPatch(
  session: Session,
  patch: Partial<UserConfigData>,
): Promise<void> {
  if (!session.apiBaseUrl || !session.deviceKey) return;
  const { version } = await patchUserConfig(session, patch);
  // With the new version on record, the next refresh doesn't fetch the user's own change back.
  await writeCachedUserConfigVersion(version);
}
