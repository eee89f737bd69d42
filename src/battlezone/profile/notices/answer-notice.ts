import { answerOrLook } from "../../../services/answer-or-look";
import type { Session } from "../../../services/http/session";
import {
  acceptChallenge,
  type BookingDesk,
  counterChallenge,
  declineChallenge,
  pickTime,
  rejectBooking,
  withdrawChallenge,
} from "../booking/bookings-client";
import { showAnswered } from "../booking/use-bookings";
import type { NoticeAction } from "./fight-notice";

interface Answer {
  send: (session: Session, requestId: string, starts: string[]) => Promise<void>;
  failed: string;
  /** How the challenge stands afterwards. */
  leaves: "booked" | "countered" | "declined" | "withdrawn" | "rejected";
}

/** What each action asks of the server. */
export const ANSWERS: Record<NoticeAction["kind"], Answer> = {
  accept: { send: acceptChallenge, failed: "Could not book that time", leaves: "booked" },
  pick: {
    send: (session, requestId, [start]) => pickTime(session, requestId, start),
    failed: "Could not book that time",
    leaves: "booked",
  },
  counter: { send: counterChallenge, failed: "Could not send those times", leaves: "countered" },
  decline: { send: declineChallenge, failed: "Could not decline", leaves: "declined" },
  withdraw: { send: withdrawChallenge, failed: "Could not withdraw", leaves: "withdrawn" },
  reject: { send: rejectBooking, failed: "Could not reject the fight", leaves: "rejected" },
};

/**
 * Whether a challenge stands as this action leaves it, at the time or with the times that were sent. The other
 * fighter may have picked one of these by now.
 */
function stands(
  desk: BookingDesk,
  requestId: string,
  kind: NoticeAction["kind"],
  starts: string[],
) {
  const { leaves } = ANSWERS[kind];
  const hasAll = (held: string[], asked: string[]) =>
    asked.every((start) => held.some((one) => Date.parse(one) === Date.parse(start)));
  const isBooked = desk.blocks.some(
    ({ request_id, starts_at }) =>
      request_id === requestId && (kind === "accept" || hasAll(starts, [starts_at])),
  );
  const isAnswered = desk.requests.some(
    ({ id, status, proposals }) =>
      id === requestId &&
      status === leaves &&
      (kind !== "counter" || (hasAll(starts, proposals) && hasAll(proposals, starts))),
  );
  return isBooked || isAnswered;
}

/**
 * Answers a challenge, or calls off the fight that came of it. Other times are given as `starts`. `readDesk`
 * reads the cards anew, which tell what has come of it, also when no answer did.
 */
export async function answerChallenge(
  session: Session,
  readDesk: () => Promise<BookingDesk>,
  requestId: string,
  kind: NoticeAction["kind"],
  starts: string[],
): Promise<void> {
  const look = async () => stands(await readDesk(), requestId, kind, starts) || null;
  await answerOrLook(
    () => ANSWERS[kind].send(session, requestId, starts),
    // The first look may fail as the answer did.
    () => look().catch(look),
  );
  const status = ANSWERS[kind].leaves;
  showAnswered(session, requestId, {
    status,
    ...(status === "countered" && { proposals: starts }),
  });
  await readDesk().catch(() => {});
}
