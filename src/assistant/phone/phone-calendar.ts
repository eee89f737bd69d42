import type { Session } from "../../services/http/session";
import type { StagedEvent } from "../assistant-client";
import type { PhoneAnswer } from "./payment-texts";

/** Writes a staged event into the phone's calendar. */
export async function addPhoneEvent(
  _event: StagedEvent,
  _accountEmail: string,
): Promise<"unavailable" | "denied" | "failed" | "stale" | "added"> {
  return "unavailable";
}

/** Uploads the calendar anew. */
export async function refreshCalendar(_session: Session): Promise<PhoneAnswer> {
  return "unavailable";
}
