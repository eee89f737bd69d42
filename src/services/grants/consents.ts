/**
 * Who is signed in has agreed to what on this phone. Android's grants are the phone's, and stay for whoever
 * uses it next; the server's settings are the user's, and come along from their other phone. So whatever
 * sends something private asks here, beside the two.
 */

import { SHARED_KEYS } from "../../platform/keyboard-side/shared-keys";
import { isChatCaptureEnabled } from "../../platform/keyboard-side/shared-storage";
import { forgetPutOff, hasPermission } from "../../platform/permissions";
import type { Session } from "../http/session";
import { storeHere } from "../shared-store/known-choices";
import { OWN_KEYS } from "../shared-store/own-keys";
import { readText, writeTexts } from "../shared-store/texts";

/** What is private on the phone and goes to the server, with the key of the user's word. */
const PRIVATE = {
  /** The keyboard sends these, and goes by the key itself. */
  chats: { key: SHARED_KEYS.chatCaptureEnabled, isGranted: isChatCaptureEnabled },
  place: { key: OWN_KEYS.placeAgreed, isGranted: () => hasPermission("location") },
  texts: { key: OWN_KEYS.textsAgreed, isGranted: () => hasPermission("sms") },
  calendar: { key: OWN_KEYS.calendarAgreed, isGranted: () => hasPermission("calendar") },
};
export type Private = keyof typeof PRIVATE;

/** Each begins with the session, and ends with it. */
export const CONSENT_KEYS = Object.values(PRIVATE).map(({ key }) => key);

export async function hasAgreed(to: Private): Promise<boolean> {
  const word = await readText(PRIVATE[to].key);
  // Who came in before the app kept their word has none in the store, but for the keyboard's.
  return to === "chats" ? word === "true" : word !== "false";
}

/** Whether it may leave the phone: the phone allows it, and its user of now has agreed. */
export const maySend = async (what: Private): Promise<boolean> =>
  (await PRIVATE[what].isGranted()) && hasAgreed(what);

/** Keeps what the user has just pressed for. Once they have left, it is nobody's word any more. */
export const keepConsent = (session: Session, to: Private, agreed: boolean): Promise<void> =>
  storeHere(session, PRIVATE[to].key, String(agreed));

/** Whoever comes in has agreed to nothing so far, and put nothing off, whatever was left of somebody else. */
export async function beginConsents(): Promise<void> {
  forgetPutOff();
  await writeTexts(CONSENT_KEYS, "false");
}
