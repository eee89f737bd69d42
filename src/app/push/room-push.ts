import { onNewChance } from "../../platform/app-life/new-chance";
import { askAgain } from "../../platform/ask-again";
import { showRoomNotice } from "../../platform/keyboard-side/app-config";
import {
  canReceivePush,
  leavePushToken,
  onPushMessage,
  onPushToken,
  pushToken,
} from "../../platform/messaging";
import type { PushMessage } from "../../platform/messaging.types";
import { type Stop, together } from "../../platform/stop";
import { createErrand } from "../../services/errands";
import { pushSession, setRoomPushUserId } from "../../services/finds/push-session";
import { hasEnded } from "../../services/http/ended-sessions";
import type { Session } from "../../services/http/session";
import { registerRoomPushToken } from "../../services/rooms/room-notices-client";
import { friendOpenAppLink, zoneOpenAppLink } from "../links/app-links";
import { askForNotices } from "./ask-for-notices";
import { friendOpenFromMessage, noticeField, zoneOpenFromMessage } from "./notice-opens";
import { markToldOf } from "./told-of";

/** Lets notices for the signed-in user reach this device. */
export async function registerRoomPush(session: Session): Promise<void> {
  // Another user's own doings are news to this one.
  if (pushSession.session.deviceKey !== session.deviceKey) setRoomPushUserId("");
  pushSession.session = session;
  // Messages arrive whatever the answer is: it only decides whether the phone shows them.
  await askForNotices(session).catch(() => {});
  if (!canReceivePush()) return;
  listen();
  await registerToken(session, await askAgain(AGAIN_MS, pushToken));
}

/**
 * While nobody is signed in, nobody is reached. The server may know nothing of a log-out, and Android shows by
 * itself what arrives while the app isn't in front.
 */
export function leaveRoomPush(): Stop | undefined {
  if (!canReceivePush()) return;
  let hasLeft = false;
  const leave = async () => {
    if (hasLeft) return;
    await leavePushToken();
    hasLeft = true;
  };
  const tryToLeave = () => void leave().catch(() => {});
  tryToLeave();
  return onNewChance(tryToLeave);
}

/** Google is asked over the network, too. A phone without its services never has an answer. */
const AGAIN_MS = [5_000, 30_000, 120_000, 600_000];

/** Who opens the app without a network gets notices all the same, once there is one. */
const registration = createErrand();

async function registerToken(session: Session, given: string): Promise<void> {
  const token = given.trim();
  // The user can take long to answer, and be gone by then: whoever is in tells their own.
  if (!token || hasEnded(session)) return;
  pushSession.token = token;
  await registration(session, () => registerRoomPushToken(session, token));
}

let stopListening = () => {};

/** Screens register again and again; each message is heard once all the same. */
function listen(): void {
  stopListening();
  stopListening = together([onPushToken(replaceToken), onPushMessage(showMessage)]);
}

function replaceToken(token: string): void {
  registerToken(pushSession.session, token).catch(() => {});
}

/** The phone shows no notice for a message that arrives while the app is in front. */
function showMessage(message: PushMessage): void {
  // It is for somebody who has signed out.
  if (hasEnded(pushSession.session)) return;
  // The user's own doings on another phone are news here, too.
  markToldOf(message, pushSession.session.deviceKey);
  const sender = noticeField(message, "sender_id");
  if (sender && sender === pushSession.userId) return;
  const title = message.notification?.title?.trim() ?? "";
  const body = message.notification?.body?.trim() ?? "";
  if (!title && !body) return;

  const { name, link } = describe(message);
  showRoomNotice(title || name, body, link);
}

/** What a message without a title is called, and where its notice leads. */
function describe(message: PushMessage): { name: string; link: string } {
  const zone = zoneOpenFromMessage(message);
  if (zone) {
    const name = zone.tab === "fights" ? "Fight started" : "Challenge";
    return { name, link: zoneOpenAppLink(zone.tab, zone.zoneId) };
  }
  const friend = friendOpenFromMessage(message);
  if (friend) return { name: "Friends", link: friendOpenAppLink(friend) };
  // The keyboard's side knows a room's notice by the bare id.
  return { name: "Room", link: noticeField(message, "room_id") };
}
