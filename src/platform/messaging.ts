import {
  deleteToken,
  getInitialNotification,
  getMessaging,
  getToken,
  onMessage,
  onNotificationOpenedApp,
  onTokenRefresh,
} from "@react-native-firebase/messaging";
import type { PushMessage } from "./messaging.types";
import { answerInTime } from "./native-answer";
import { hasNativeParts } from "./native-parts";
import { createQueue } from "./queue";

/** Whether this build can receive push messages; without the maker's settings it can't. */
export function canReceivePush(): boolean {
  if (!hasNativeParts("NativeRNFBTurboApp", "NativeRNFBTurboMessaging")) return false;
  try {
    getMessaging();
    return true;
  } catch {
    return false;
  }
}

/** Google is asked for it over the network. */
const TOKEN_MS = 60_000;

const inTurn = createQueue();

/** Whoever was reached by the present address has gone. */
let isLeft = false;

async function endLeft(): Promise<void> {
  if (isLeft) await answerInTime(deleteToken(getMessaging()), TOKEN_MS);
  isLeft = false;
}

/** The address under which the server reaches this device, and never that of somebody who has gone. */
export async function pushToken(): Promise<string> {
  await inTurn(endLeft);
  return answerInTime(getToken(getMessaging()), TOKEN_MS);
}

/** Ends the address: what is still sent there reaches nobody. Without a network it fails. */
export function leavePushToken(): Promise<void> {
  isLeft = true;
  return inTurn(endLeft);
}

export const onPushToken = (listener: (token: string) => void): (() => void) =>
  onTokenRefresh(getMessaging(), listener);

/** Hears messages that arrive while the app is in front; the phone shows nothing for those. */
export const onPushMessage = (listener: (message: PushMessage) => void): (() => void) =>
  onMessage(getMessaging(), listener);

/** Hears of notices that the user opens while the app runs behind others. */
export const onNoticeOpened = (listener: (message: PushMessage) => void): (() => void) =>
  onNotificationOpenedApp(getMessaging(), listener);

/** A notice that was tapped, to start the app or lately, if there is one; each call gives another one. */
export const initialNotice = (): Promise<PushMessage | null> =>
  getInitialNotification(getMessaging());
