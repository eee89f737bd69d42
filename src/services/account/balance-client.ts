import { ask } from "../http/ask";
import { path } from "../http/path";
import { recordReader, text } from "../http/record-reader";
import type { Session } from "../http/session";

/** Whole and no debt; an empty balance can come as null. Nothing when the server doesn't say. */
function balance(sent: unknown): number | undefined {
  const amount = sent === undefined ? Number.NaN : Math.floor(Number(sent));
  return Number.isFinite(amount) ? Math.max(0, amount) : undefined;
}

const readPulse = recordReader({ balance });
const readPurse = recordReader({ balance, refilled_on: text });

/** What the user can stake on the fights in rooms. */
export const fetchPulse = (session: Session) =>
  ask(session, "GET", path`/api/v1/battlezone/pulse/`, readPulse);

/** The volts that the user can raise on fighters; `refilled_on` begins with a date. */
export const fetchPurse = (session: Session) =>
  ask(session, "GET", path`/api/v1/battlezone/purse/`, readPurse);
