import { askBriefly } from "../services/http/ask";
import { fieldsOf } from "../services/http/json-record";
import { path } from "../services/http/path";
import {
  anyRecord,
  count,
  flag,
  id,
  listAnswer,
  listIn,
  listOf,
  nothing,
  optional,
  recordReader,
  text,
  written,
} from "../services/http/record-reader";
import type { Session } from "../services/http/session";
import { beginningOf } from "../words/letters";
import type { AssistantPlace, LedgerText, PhoneEvent } from "./types";

/** A text that a tap sends, or puts into the message field. */
const readChip = recordReader({ label: text, send: text, fill: text });
export type AssistantChip = ReturnType<typeof readChip>;

/** An e-mail that waits for the user's word. */
const readMail = recordReader({
  /** "pending" or "sent". */
  status: text,
  to: text,
});
export type StagedMail = ReturnType<typeof readMail>;

/** An event that waits for the user's word. */
const readEvent = recordReader({
  title: text,
  /** A date, or a date with a time, as ISO 8601 writes them. */
  starts_at: text,
  ends_at: text,
  all_day: flag,
  location: text,
  /** "pending" or "added". */
  status: text,
});
export type StagedEvent = ReturnType<typeof readEvent>;

const readMessage = recordReader({
  id,
  /** "user", or the assistant. */
  role: text,
  body: text,
  /** Written for the user to copy. */
  draft: text,
  /** Of what the assistant saved to Curatorix. */
  note_id: written(),
  /** Whether the assistant offers to write as the user does. */
  clone_offer: flag,
  suggestions: listOf(readChip),
  pending_mail: optional(readMail),
  pending_event: optional(readEvent),
});
export type AssistantMessage = ReturnType<typeof readMessage>;

const readTask = recordReader({ id, title: text });
export type AssistantTask = ReturnType<typeof readTask>;

const readThreadFields = recordReader({ id, title: text, clone_accepted: flag });
/** A task with all its messages, the oldest first. */
const readWholeThread = (sent: unknown) => ({
  ...readThreadFields(sent),
  messages: listOf(readMessage)(listIn(anyRecord(sent), "messages", ["id"])),
});
export type AssistantThread = ReturnType<typeof readWholeThread>;

const readMeFields = recordReader({
  sms_enabled: flag,
  calendar_enabled: flag,
  gmail_connected: flag,
  gmail_email: text,
  /** An amount such as "5000.00"; "" for none. */
  monthly_budget: written(),
});
export type AssistantMe = ReturnType<typeof readMeFields>;

const readBudget = recordReader({
  monthly_budget: written(),
  /** What the server has just posted into a task. */
  notice: text,
  thread_id: written(),
});
export type AssistantBudget = ReturnType<typeof readBudget>;

const ASSISTANT = path`/api/v1/assistant`;
const THREADS = path`${ASSISTANT}/threads`;

/** The assistant thinks before it answers. */
const REPLY_MS = 70_000;
/** A picture comes within its answer, and takes long on a narrow line. */
const PICTURE_MS = 90_000;

/** The user's tasks, the latest first. */
export const listThreads = (session: Session) =>
  askBriefly(session, "GET", THREADS, listAnswer(readTask));

export const readThread = (session: Session, threadId: string) =>
  askBriefly(session, "GET", path`${THREADS}/${threadId}`, readWholeThread);

/** Begins a task. The answer comes with the reply. */
export const openThread = (session: Session, words: string, where?: AssistantPlace) =>
  askBriefly(session, "POST", THREADS, readWholeThread, {
    body: { text: words, ...placeOf(where) },
    timeoutMs: REPLY_MS,
  });

/** Goes on with a task. The answer is the whole task, with the reply. */
export const sendMessage = (
  session: Session,
  threadId: string,
  words: string,
  where?: AssistantPlace,
) =>
  askBriefly(session, "POST", path`${THREADS}/${threadId}/messages`, readWholeThread, {
    body: { text: words, ...placeOf(where) },
    timeoutMs: REPLY_MS,
  });

function placeOf({ place = "", latitude, longitude }: AssistantPlace = {}) {
  const name = beginningOf(place.trim(), 80);
  const isPoint = typeof latitude === "number" && typeof longitude === "number";
  return { ...(name && { place: name }), ...(isPoint && { latitude, longitude }) };
}

export const sendStagedMail = (session: Session, threadId: string, messageId: string) =>
  askBriefly(
    session,
    "POST",
    path`${THREADS}/${threadId}/messages/${messageId}/send`,
    readMessage,
    {
      timeoutMs: REPLY_MS,
    },
  );

/** Tells the server that a staged event stands in the phone's calendar. */
export const confirmStagedEvent = (session: Session, threadId: string, messageId: string) =>
  askBriefly(
    session,
    "POST",
    path`${THREADS}/${threadId}/messages/${messageId}/calendar`,
    readMessage,
  );

/** What the user has connected, and the budget. */
export const readMe = (session: Session) =>
  askBriefly(session, "GET", path`${ASSISTANT}/me`, readMeFields);

export const setBudget = (session: Session, amount: string, threadId: string) =>
  askBriefly(session, "POST", path`${ASSISTANT}/budget`, readBudget, {
    body: { amount: amount.trim(), ...(threadId && { thread_id: threadId }) },
  });

/** Lets the server look whether the budget is spent. */
export const watchBudget = (session: Session, threadId: string) =>
  askBriefly(session, "POST", path`${ASSISTANT}/budget/watch`, readBudget, {
    body: threadId ? { thread_id: threadId } : {},
  });

export const setSms = (session: Session, enabled: boolean) =>
  askBriefly(session, "POST", path`${ASSISTANT}/sms`, nothing, { body: { enabled } });

export const setCalendar = (session: Session, enabled: boolean) =>
  askBriefly(session, "POST", path`${ASSISTANT}/calendar`, nothing, { body: { enabled } });

/** Uploads payment and delivery texts; tells how many of them are about deliveries. */
export const syncLedger = (session: Session, items: LedgerText[], zoneOffsetMinutes: number) =>
  askBriefly(
    session,
    "POST",
    path`${ASSISTANT}/ledger`,
    (sent) => count(fieldsOf(sent).deliveries),
    { body: { items, tz_offset_minutes: zoneOffsetMinutes } },
  );

export const syncCalendar = (session: Session, items: PhoneEvent[], zoneOffsetMinutes: number) =>
  askBriefly(session, "POST", path`${ASSISTANT}/calendar/events`, nothing, {
    body: { items, tz_offset_minutes: zoneOffsetMinutes },
  });

/** The address of the page on which the user lets the assistant at their mail. */
export const startGmail = async (session: Session): Promise<string> =>
  (await askBriefly(session, "GET", path`${ASSISTANT}/gmail/start`, recordReader({ url: text })))
    .url;

const readPicture = recordReader({ image: text });

/** The user's picture in the assistant; "" for none. */
export const readAvatar = async (session: Session): Promise<string> =>
  (
    await askBriefly(session, "GET", path`${ASSISTANT}/avatar`, readPicture, {
      timeoutMs: PICTURE_MS,
    })
  ).image;

/** Draws the picture anew. Without an image the server takes the photo that it has. */
export const saveAvatar = async (session: Session, image: string, style: string): Promise<string> =>
  (
    await askBriefly(session, "POST", path`${ASSISTANT}/avatar`, readPicture, {
      body: { image, style },
      timeoutMs: PICTURE_MS,
    })
  ).image;

/** Lets the assistant write as the user does. */
export const acceptClone = async (session: Session): Promise<boolean> =>
  (
    await askBriefly(
      session,
      "POST",
      path`${ASSISTANT}/clone`,
      recordReader({ clone_accepted: flag }),
      {
        body: { accept: true },
      },
    )
  ).clone_accepted;
