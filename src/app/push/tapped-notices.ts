import { onReturn } from "../../platform/app-life/app-return";
import { canReceivePush, initialNotice, onNoticeOpened } from "../../platform/messaging";
import type { PushMessage } from "../../platform/messaging.types";
import { type Stop, together } from "../../platform/stop";
import { pushSession } from "../../services/finds/push-session";
import { deliverNotice } from "./notice-opens";
import { markToldOf } from "./told-of";

/** Those that were followed. The phone tells of some twice: when they are tapped, and at a later start. */
const followed = new Set<string>();

function followOnce(notice: PushMessage): void {
  const { messageId } = notice;
  if (messageId && followed.has(messageId)) return;
  if (messageId) followed.add(messageId);
  // It can be older than what shows, and newer: what it leads to is asked for anew.
  markToldOf(notice, pushSession.session.deviceKey);
  deliverNotice(notice);
}

/** An old one can come before the one that was just tapped. Some phones give the last one for ever. */
async function followWaiting(): Promise<void> {
  let last = "";
  for (;;) {
    const notice = await initialNotice();
    const text = JSON.stringify(notice);
    if (!notice || text === last) return;
    last = text;
    followOnce(notice);
  }
}

/**
 * Opens what the user taps, until it is stopped: while the app runs, and to start it. The script can outlive
 * the app's screen and see several starts, and the phone knows the notice only once the app is in front.
 */
export function followTappedNotices(): Stop {
  if (!canReceivePush()) return () => {};
  const look = () => void followWaiting().catch(() => {});
  look();
  return together([onReturn(look), onNoticeOpened(followOnce)]);
}
