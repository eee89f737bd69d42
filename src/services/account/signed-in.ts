/** Who is signed in, as the store has it for the keyboard and for the app's next start. */
import { forgetCookies } from "../../platform/cookies";
import { SHARED_KEYS } from "../../platform/keyboard-side/shared-keys";
import { getSharedItem, setSharedItem } from "../../platform/keyboard-side/shared-storage";
import { createQueue } from "../../platform/queue";
import { setSharesAside } from "../finds/left-shares";
import { emptyQueue } from "../finds/share-queue";
import { beginConsents, CONSENT_KEYS } from "../grants/consents";
import { tellAccount } from "../http/account-keys";
import { beginSession, endSession, hasEnded, onSessionEnd } from "../http/ended-sessions";
import type { Session } from "../http/session";
import { OWN_KEYS } from "../shared-store/own-keys";
import { writeSettings } from "../shared-store/settings-json";
import { DEFAULT_CONFIG, type SharedConfig } from "../shared-store/shared-config";
import { storeFor } from "../shared-store/store-for";
import { readText, type TextKey, writeTexts } from "../shared-store/texts";
import { fetchMe } from "./account-client";
import { signOutGoogle } from "./google-account";
import { isKeyLeft, leaveKey } from "./left-keys";

/**
 * What belongs to an account: the next user of this phone must not find it. Everything else is the phone's
 * own, like its grants and what was put away for good, or a setting, which the next user's replaces.
 */
const FORGOTTEN: readonly TextKey[] = [
  SHARED_KEYS.authDeviceKey,
  SHARED_KEYS.apiBaseUrl,
  OWN_KEYS.accountId,
  // The next user's settings may have the same number, and would count as known.
  SHARED_KEYS.userConfigVersion,
  SHARED_KEYS.profileSetupDone,
  SHARED_KEYS.interestsSetupDone,
  SHARED_KEYS.translateLanguages,
  SHARED_KEYS.rewriteStyles,
  SHARED_KEYS.humanizeStyles,
  SHARED_KEYS.lastChatSnapshot,
  SHARED_KEYS.lastChatCaptureStatus,
  SHARED_KEYS.lastChatCaptureSummary,
  SHARED_KEYS.lastChatCaptureAt,
  SHARED_KEYS.lastChatCaptureTrigger,
  SHARED_KEYS.pendingSuggestOcr,
  SHARED_KEYS.iosSuggestThreadId,
  SHARED_KEYS.hostComposeDraft,
  SHARED_KEYS.suggestPlace,
  OWN_KEYS.choicesJson,
  OWN_KEYS.editedTexts,
  OWN_KEYS.roomsLayout,
  OWN_KEYS.noticesRefusedAt,
  ...CONSENT_KEYS,
];

/** The configuration's part of it, as it is when nobody is signed in. */
export const SIGNED_OUT: Partial<SharedConfig> = Object.fromEntries(
  Object.entries(DEFAULT_CONFIG).filter(([key]) =>
    FORGOTTEN.some((forgotten) => forgotten === key),
  ),
);

onSessionEnd((session) => {
  forgetCookies();
  void signOutGoogle();
  if (session.isRefused) void forgetSession(session);
});

const inTurn = createQueue();

/** Keeps the session of who signs in. Whoever was in before is out. */
export const storeSession = (session: Session): Promise<void> =>
  inTurn(async () => {
    const before = await readSession();
    if (before.deviceKey !== session.deviceKey) {
      // Of who has signed out the server is being told.
      if (before.deviceKey && !hasEnded(before)) void leaveKey(before);
      endSession(before);
      // Also where nobody was in: the app may have ended while it was forgetting somebody.
      await forget(before);
      await beginConsents();
    }
    beginSession(session);
    // The keyboard reads these too: once it may suggest, it knows the server and its key.
    await setSharedItem(SHARED_KEYS.apiBaseUrl, session.apiBaseUrl);
    await setSharedItem(SHARED_KEYS.authDeviceKey, session.deviceKey);
    await setSharedItem(SHARED_KEYS.suggestEnabled, "true");
  });

async function readSession(): Promise<Session> {
  const keys = [SHARED_KEYS.apiBaseUrl, SHARED_KEYS.authDeviceKey];
  const [apiBaseUrl = "", deviceKey = ""] = await Promise.all(keys.map(getSharedItem));
  return { apiBaseUrl, deviceKey };
}

/** With empty members while nobody is signed in. */
export const whoIsIn = (): Promise<Session> => inTurn(readSession);

/** Forgets who has signed out, unless somebody else is in by now. */
export const forgetSession = (session: Session): Promise<void> =>
  inTurn(async () => {
    const { deviceKey } = await readSession();
    if (deviceKey && deviceKey === session.deviceKey) await forget(session);
  });

/**
 * Ends the session of who had signed out when the app ended, before it had forgotten them. The key that is
 * in use is never among those that were left, but for that.
 */
export async function finishSignOut(session: Session): Promise<void> {
  const isLeft = session.deviceKey !== "" && (await isKeyLeft(session).catch(() => false));
  if (!isLeft) return;
  endSession(session);
  await forgetSession(session);
}

async function forget(session: Session): Promise<void> {
  if (session.deviceKey) await takeLeave(session);
  const empty = () => writeTexts(FORGOTTEN, "");
  await empty()
    .catch(empty)
    .catch(() => {});
}

/** Sets aside what waits for their return, and takes back what they alone have said and chosen. */
async function takeLeave(session: Session): Promise<void> {
  // First, while it is known whose they are. What can't be kept for them is for nobody else.
  const account = await readText(OWN_KEYS.accountId).catch(() => "");
  await setSharesAside(session, account).catch(emptyQueue);
  // Who doesn't want to be asked for their chats again speaks for nobody else.
  const theirs = { profile_avatar: undefined, startup_dismiss_accessibility: undefined };
  await writeSettings(theirs).catch(() => {});
}

/** Tells at a start whose the session is, as the store has it: the server may not be able to. */
export async function recallAccount(session: Session): Promise<void> {
  const id = await readText(OWN_KEYS.accountId).catch(() => "");
  if (id && !hasEnded(session)) tellAccount(session, id);
}

/** The id of who is signed in; "" when nobody could tell yet. */
export const accountIdOf = async (session: Session): Promise<string> =>
  (await readText(OWN_KEYS.accountId)) ||
  (await fetchMe(session).then(
    ({ user }) => keepAccountId(session, user?.id),
    () => "",
  ));

/** It tells the same person again after another sign-in, which the key doesn't. */
export async function keepAccountId(session: Session, id = ""): Promise<string> {
  if (!id) return id;
  tellAccount(session, id);
  await storeFor(session, OWN_KEYS.accountId, id);
  return id;
}
