import { getSharedItem, setSharedItem } from "../../platform/keyboard-side/shared-storage";
import type { Session } from "../http/session";
import { SHARED_KEYS } from "../shared-store/shared-keys";
import { fetchUserConfig, fetchUserConfigVersion, patchUserConfig } from "./config-client";
import type { UserConfigData, UserConfigEnvelope } from "./user-config-record";

/** The new settings as far as the shell holds them too. */
type SharedPatch = Omit<UserConfigData, "appearance" | "suggest_place">;

export interface UserConfigRefresh {
  envelope: UserConfigEnvelope | null;
  updated: boolean;
  sharedPatch: SharedPatch | null;
}

const UNCHANGED: UserConfigRefresh = { envelope: null, updated: false, sharedPatch: null };

/** Takes over the user's settings when they changed on another device. */
export async function refreshUserConfig(session: Session): Promise<UserConfigRefresh> {
  try {
    const version = await fetchUserConfigVersion(session);
    if (version === (await readCachedUserConfigVersion())) return UNCHANGED;
    const envelope = await fetchUserConfig(session);
    return { envelope, updated: true, sharedPatch: await applyUserConfigEnvelope(envelope) };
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

export async function applyUserConfigEnvelope(envelope: UserConfigEnvelope): Promise<SharedPatch> {
  await applyUserConfigToSharedStorage(envelope.data);
  // Last, so that settings that were stored only in part are fetched again.
  await writeCachedUserConfigVersion(envelope.version);
  const { appearance, suggest_place, ...sharedPatch } = envelope.data;
  return sharedPatch;
}

export async function applyUserConfigToSharedStorage(data: UserConfigData): Promise<void> {
  for (const [key, value] of Object.entries(data)) await setSharedItem(key, String(value));
}

/** Tells the server of a setting that the shared store has already. */
export function syncUserConfigPatch(session: Session, patch: Partial<UserConfigData>): void {
  if (!session.apiBaseUrl || !session.deviceKey) return;
  patchUserConfig(session, patch)
    // With the new version on record, the next refresh doesn't fetch the user's own change back.
    .then(({ version }) => writeCachedUserConfigVersion(version))
    .catch(() => {});
}
