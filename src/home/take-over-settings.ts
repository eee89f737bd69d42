import { getSharedItem } from "../platform/keyboard-side/shared-storage";
import { refreshUserConfig } from "../services/configuration/user-config-refresh";
import { checkGrant } from "../services/grants/grants";
import type { Session } from "../services/http/session";
import { watchChoices } from "../services/shared-store/choices";
import type { SharedConfig } from "../services/shared-store/shared-config";
import { SHARED_KEYS } from "../services/shared-store/shared-keys";
import { writeFlag } from "../services/shared-store/shared-store";

const CHAT_READER = SHARED_KEYS.chatCaptureEnabled;

/**
 * Takes over the settings that were changed on another device; gives those that the app shows, or
 * nothing when all is as it was.
 */
export async function takeOverSettings(session: Session): Promise<Partial<SharedConfig> | null> {
  const isNewerHere = watchChoices();
  const readsChats = await isReadingChats();
  const { sharedPatch } = await refreshUserConfig(session);
  if (!sharedPatch || !readsChats || isNewerHere(CHAT_READER)) return sharedPatch;

  // Who allows the chat reader turns it on with that, of which the server never hears.
  await writeFlag(CHAT_READER, true);
  return { ...sharedPatch, chat_capture_enabled: true };
}

const isReadingChats = async () =>
  (await getSharedItem(CHAT_READER)) === "true" && (await checkGrant("accessibility"));
