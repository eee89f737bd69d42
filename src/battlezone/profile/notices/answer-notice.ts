import { createDeeds } from "../../../services/deeds";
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
    send: (session, requestId, [start = ""]) => pickTime(session, requestId, start),
    failed: "Could not book that time",
    leaves: "booked",
  },
  counter: { send: counterChallenge, failed: "Could not send those times", leaves: "countered" },
  decline: { send: declineChallenge, failed: "Could not decline", leaves: "declined" },
  withdraw: { send: withdrawChallenge, failed: "Could not withdraw", leaves: "withdrawn" },
  reject: { send: rejectBooking, failed: "Could not reject the fight", leaves: "rejected" },
};

const answers = createDeeds<BookingDesk, unknown>();

/** A challenge is known by its id, and needs no comparison. */
const ANY_DESK: BookingDesk = { requests: [], blocks: [] };

/**
 * Answers a challenge, or calls off the fight that came of it. Other times are given as `starts`. `readDesk`
 * reads the cards anew, which tell what has come of it, also when no answer did.
 */
export async function answerChallenge(
  session: Session,
  readDesk: () => Promise<BookingDesk>,
  requestId: string,
  kind: NoticeAction["kind"],
  starts: string[] = [],
): Promise<void> {
  const { send, leaves } = ANSWERS[kind];
  const isIn = ({ requests, blocks }: BookingDesk) =>
    leaves === "booked"
      ? blocks.some(({ request_id }) => request_id === requestId)
      : requests.some(({ id, status }) => id === requestId && status === leaves);
  try {
    await answers(session.deviceKey, requestId, kind).once({
      before: ANY_DESK,
      look: readDesk,
      send: () => send(session, requestId, starts),
      find: (now) => (isIn(now) ? now : null),
    });
  } catch (failure) {
    const desk = await readDesk().catch(() => ANY_DESK);
    if (!isIn(desk)) throw failure;
    return;
  }
  await readDesk().catch(() => {});
}
