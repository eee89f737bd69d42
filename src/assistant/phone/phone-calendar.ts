import { calendarEvents } from "../../platform/keyboard-side/calendar-events";
import { askPermission } from "../../platform/permissions";
import { answerOrAgain } from "../../services/answer-or-look";
import { keepConsent, maySend } from "../../services/grants/consents";
import { flag, listOf, recordReader, written } from "../../services/http/record-reader";
import type { Session } from "../../services/http/session";
import { beginningOf } from "../../words/letters";
import { type StagedEvent, setCalendar, syncCalendar } from "../assistant-client";
import type { PhoneEvent } from "../types";
import { eventBounds } from "./event-bounds";
import type { PhoneAnswer } from "./payment-texts";
import { createUploads, zoneOffsetMinutes } from "./uploads";

const MOST_EVENTS = 60;
/** An event that began longer ago was meant for another year. */
const OLDEST_MS = 400 * 86_400_000;

const canReadCalendar = () => calendarEvents().readEvents !== undefined;

/** Whether this phone can send its calendar, without asking the user. */
export const canSendCalendar = async (): Promise<boolean> =>
  canReadCalendar() && maySend("calendar");

export const calendarUploads = createUploads();

/** Asks the user for their calendar, turns it on at the server and uploads it. */
export async function connectCalendar(session: Session): Promise<PhoneAnswer> {
  if (!canReadCalendar()) return "unavailable";
  calendarUploads.turn(true, session);
  try {
    if ((await askPermission("calendar")) !== "granted") return "denied";
    await keepConsent(session, "calendar", true);
    await answerOrAgain(() => setCalendar(session, true));
    await uploadEvents(session, true);
    return "ready";
  } catch (failure) {
    return refusalOr(failure);
  }
}

/** Uploads the calendar anew. */
export async function refreshCalendar(session: Session): Promise<PhoneAnswer> {
  if (!canReadCalendar()) return "unavailable";
  try {
    if (!(await maySend("calendar"))) return "denied";
    await uploadEvents(session, false);
    return "ready";
  } catch {
    return "failed";
  }
}

export async function disableCalendar(session: Session): Promise<PhoneAnswer> {
  calendarUploads.turn(false, session);
  try {
    await keepConsent(session, "calendar", false);
    await setCalendar(session, false);
    return "off";
  } catch {
    return "failed";
  }
}

/** Writes a staged event into the phone's calendar. */
export async function addPhoneEvent(
  event: StagedEvent,
  accountEmail: string,
): Promise<"unavailable" | "denied" | "failed" | "stale" | "added"> {
  const { addEvent } = calendarEvents();
  if (!canReadCalendar() || !addEvent) return "unavailable";
  try {
    // Both are asked for, also after a refusal: the second may be what the user minds less.
    const answers = [await askPermission("calendar"), await askPermission("calendarChanges")];
    if (answers.some((answer) => answer !== "granted")) return "denied";
    const bounds = eventBounds(event);
    if (!bounds) return "failed";
    const { start, end } = bounds;
    if (start < Date.now() - OLDEST_MS) return "stale";
    const { title, location, all_day } = event;
    await addEvent(title, String(start), String(end), location, all_day, accountEmail);
    return "added";
  } catch (failure) {
    return refusalOr(failure);
  }
}

/** The phone may take a permission back while the app runs; then its own words tell. */
const refusalOr = (failure: unknown) =>
  failure instanceof Error && /permission/i.test(failure.message) ? "denied" : "failed";

const readEvents = listOf(
  recordReader({
    fingerprint: written(),
    title: written(),
    location: written(),
    starts_at: written(),
    ends_at: written(),
    all_day: flag,
  }),
);

/** The calendar is read in its turn, so that the last upload is the latest state of it. */
const uploadEvents = (session: Session, first: boolean): Promise<void> =>
  calendarUploads.begin(session)(
    async () => readEvents(await calendarEvents().readEvents?.(first)),
    (told) => syncCalendar(session, sendable(told), zoneOffsetMinutes()),
  );

const sendable = (events: PhoneEvent[]): PhoneEvent[] =>
  events
    .filter(({ fingerprint, title }) => fingerprint.trim() && title.trim())
    .slice(0, MOST_EVENTS)
    .map((event) => ({
      ...event,
      fingerprint: beginningOf(event.fingerprint, 80),
      title: beginningOf(event.title, 160),
      location: beginningOf(event.location, 160),
    }));
