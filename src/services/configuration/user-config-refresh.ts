import { SHARED_KEYS } from "../../platform/keyboard-side/shared-keys";
import { getSharedItem, setSharedItem } from "../../platform/keyboard-side/shared-storage";
import { createErrand } from "../errands";
import { hasEnded } from "../http/ended-sessions";
import type { Session } from "../http/session";
import { markTold, takeOver, watchChoices } from "../shared-store/known-choices";
import { storeFor } from "../shared-store/store-for";
import type { Choices } from "../shared-store/stored-choices";
import { fetchUserConfig, fetchUserConfigVersion, patchUserConfig } from "./config-client";
import {
  settingsFromTexts,
  textsFromSettings,
  type UserConfigData,
  type UserConfigEnvelope,
} from "./user-config-record";

/** The new settings as far as the shell holds them too. */
type SharedPatch = Partial<Omit<UserConfigData, "appearance" | "suggest_place">>;

const refresh = createErrand();

/** Takes over the user's settings when they changed on another device. */
export async function refreshUserConfig(session: Session): Promise<void> {
  await refresh(session, async () => {
    const version = await fetchUserConfigVersion(session);
    if (version !== (await readCachedUserConfigVersion())) await takeOverUserConfig(session);
  }).catch(() => {
    // The app goes on with what it knows until the next refresh.
  });
}

/** Takes over the user's settings, whatever is known of them. */
async function takeOverUserConfig(session: Session): Promise<void> {
  const asked = watchChoices();
  await applyUserConfigEnvelope(session, await fetchUserConfig(session), asked);
}

/** The version last applied; 0, which the server never has, when there is none. */
export async function readCachedUserConfigVersion(): Promise<number> {
  const version = Number.parseInt(await getSharedItem(SHARED_KEYS.userConfigVersion), 10);
  return version >= 1 ? version : 0;
}

export const writeCachedUserConfigVersion = (version: number) =>
  setSharedItem(SHARED_KEYS.userConfigVersion, String(version));

/** @param asked from `watchChoices`, called before the server was asked */
export async function applyUserConfigEnvelope(
  session: Session,
  { data, version }: UserConfigEnvelope,
  asked: number,
): Promise<SharedPatch> {
  const applied = await applyUserConfigToSharedStorage(session, data, asked);
  // Last, so that settings that were stored only in part are fetched again, and so is an empty answer.
  const isKnown = applied?.isWhole && Object.keys(data).length > 0;
  if (isKnown) await storeFor(session, SHARED_KEYS.userConfigVersion, String(version));
  const { appearance, suggest_place, ...shared } = data;
  return Object.fromEntries(
    Object.entries(shared).filter(([key]) => Object.hasOwn(applied?.taken ?? {}, key)),
  );
}

/** Whether chats may be read isn't taken over: what somebody agrees to on one phone holds there alone. */
export const applyUserConfigToSharedStorage = (
  session: Session,
  { chat_capture_enabled, ...data }: Partial<UserConfigData>,
  asked: number,
) => takeOver(session, textsFromSettings(data), asked);

/**
 * Tells the server of settings that the shared store has already. Gives whether others have changed
 * something there too: then the whole configuration has to be asked for.
 */
export async function syncUserConfigPatch(
  session: Session,
  patch: Partial<UserConfigData>,
): Promise<boolean> {
  if (!session.apiBaseUrl || !session.deviceKey) return false;
  const { version } = await patchUserConfig(session, patch);
  if (hasEnded(session)) return false;
  const known = await readCachedUserConfigVersion();
  const isNext = known > 0 && version === known + 1;
  // With the new version on record, the next refresh doesn't fetch the user's own change back.
  if (isNext) await storeFor(session, SHARED_KEYS.userConfigVersion, String(version));
  return !isNext && version !== known;
}

export async function tellSettings(session: Session, choices: Choices): Promise<void> {
  const patch = settingsFromTexts(choices.settings);
  if (Object.keys(patch).length === 0) return;
  const haveOthersChanged = await syncUserConfigPatch(session, patch);
  await markTold(session, choices, choices.settings);
  if (haveOthersChanged) await takeOverUserConfig(session);
}
