import type { PushMessage } from "./messaging.types";
import { createListeners } from "./store";

const tokens = createListeners<string>();
const messages = createListeners<PushMessage>();
const opened = createListeners<PushMessage>();

export const canReceivePush = () => true;
export const pushToken = async () => "browser-phone";
export const leavePushToken = async () => {};
export const onPushToken = tokens.subscribe;
export const onPushMessage = messages.subscribe;
export const onNoticeOpened = opened.subscribe;

const INITIAL_NOTICE = "phone/initial-notice";

export async function initialNotice(): Promise<PushMessage | null> {
  const text = sessionStorage.getItem(INITIAL_NOTICE);
  sessionStorage.removeItem(INITIAL_NOTICE);
  return text === null ? null : JSON.parse(text);
}

/** Delivers a message to the running app. */
export const sendPush = (message: PushMessage) => messages.tell(message);

/** Opens a notice while the app runs behind others. */
export const openNotice = (message: PushMessage) => opened.tell(message);

/** Starts the app anew, by a tap on this notice. */
export function startFromNotice(message: PushMessage): void {
  sessionStorage.setItem(INITIAL_NOTICE, JSON.stringify(message));
  window.location.reload();
}

export const changePushToken = (token: string) => tokens.tell(token);
