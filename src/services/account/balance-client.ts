import { ask } from "../http/ask";
import { path } from "../http/path";
import { count, optional, recordReader, text } from "../http/record-reader";
import type { Session } from "../http/session";

const readPulse = recordReader({ balance: optional(count) });
const readPurse = recordReader({ balance: optional(count), refilled_on: text });

/** What the user can stake on the fights in rooms. */
export const fetchPulse = (session: Session) =>
  ask(session, "GET", path`/api/v1/battlezone/pulse/`, readPulse);

/** The volts that the user can stake on battles; `refilled_on` begins with a date. */
export const fetchPurse = (session: Session) =>
  ask(session, "GET", path`/api/v1/battlezone/purse/`, readPurse);
