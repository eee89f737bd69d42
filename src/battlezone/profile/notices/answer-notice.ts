import type { Session } from "../../../services/http/session";
import {
  acceptChallenge,
  declineChallenge,
  pickTime,
  rejectBooking,
  withdrawChallenge,
} from "../booking/bookings-client";
import type { NoticeAction } from "./fight-notice";

interface Answer {
  send: (session: Session, requestId: string, start: string) => Promise<void>;
  failed: string;
  /** A fight is booked by it. */
  books?: true;
}

/** What each action asks of the server. Other times are written on a page of their own. */
export const ANSWERS: Record<Exclude<NoticeAction["kind"], "counter">, Answer> = {
  accept: { send: acceptChallenge, failed: "Could not book that time", books: true },
  pick: { send: pickTime, failed: "Could not book that time", books: true },
  decline: { send: declineChallenge, failed: "Could not decline" },
  withdraw: { send: withdrawChallenge, failed: "Could not withdraw" },
  reject: { send: rejectBooking, failed: "Could not reject the fight" },
};
