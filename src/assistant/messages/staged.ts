import { createStore, useStoreText } from "../../platform/store";
import { answerOrLook, ifTold } from "../../services/answer-or-look";
import { hasEnded } from "../../services/http/ended-sessions";
import type { Session } from "../../services/http/session";
import { untilReached } from "../../services/server-data/until-reached";
import {
  type AssistantMessage,
  confirmStagedEvent,
  readThread,
  sendStagedMail,
} from "../assistant-client";
import { readConnected } from "../connections/connected";
import type { Conversation } from "../conversation";
import { addPhoneEvent, refreshCalendar } from "../phone/phone-calendar";

/** A message with something that waits for the user's word. */
export interface StagedMessage {
  session: Session;
  /** The task that it belongs to. */
  threadId: string;
  message: AssistantMessage;
  onChange: (threadId: string, message: AssistantMessage) => void;
  conversation: Pick<Conversation, "complainOf" | "againIfDone">;
}

type What = "mail" | "event";
/** "added" is an event that the phone's calendar holds. */
type Progress = "" | "running" | "added";

/** Kept for as long as the app runs: rows go and come back, and tasks are read anew. */
const progress = createStore<Record<string, Progress>>({});

type Staged = Pick<StagedMessage, "session" | "threadId"> & { message: { id: string } };
const keyOf = (what: What, { session, threadId, message }: Staged) =>
  JSON.stringify([what, session.apiBaseUrl, session.deviceKey, threadId, message.id]);

export const useProgress = (what: What, staged: Staged): Progress =>
  useStoreText(progress, (all) => all[keyOf(what, staged)] ?? "") as Progress;

/** Sends a staged mail, once: it may have gone out from another phone, or in an attempt that seemed to fail. */
export async function sendMail(staged: StagedMessage): Promise<void> {
  const { session, threadId, message, onChange, conversation } = staged;
  const key = keyOf("mail", staged);
  if (progress.get()[key] === "running") return;
  progress.change({ [key]: "running" });
  // What went wrong the last time must not stand below a mail that was sent.
  conversation.complainOf(threadId, "");
  const look = async () => {
    const latest = await readLatest(staged);
    return latest?.pending_mail?.status === "sent" ? latest : null;
  };
  try {
    const send = async () =>
      (await ifTold(look())) ?? sendStagedMail(session, threadId, message.id);
    onChange(threadId, await answerOrLook(send, look));
  } catch (failure) {
    conversation.complainOf(threadId, "The email did not send.");
    conversation.againIfDone(failure, () => void sendMail(staged));
  } finally {
    progress.change({ [key]: "" });
  }
}

/** The message as the server tells it now; undefined where its reads don't know it yet. */
async function readLatest({ session, threadId, message }: StagedMessage) {
  const { messages } = await readThread(session, threadId);
  return messages.find(({ id }) => id === message.id);
}

const EVENT_ERRORS: Record<string, string> = {
  denied: "Calendar access stays off until you allow it.",
  stale: "That date is too far in the past. Tell me the day again.",
};

/** Writes a staged event into the phone's calendar, once, and then tells the server. */
export async function addEvent(staged: StagedMessage, accountEmail: string): Promise<void> {
  const { session, threadId, message, onChange, conversation } = staged;
  const key = keyOf("event", staged);
  if (!message.pending_event || progress.get()[key]) return;
  progress.change({ [key]: "running" });
  conversation.complainOf(threadId, "");
  // Phones with one calendar would show twice what each of them adds. Without the server, the calendar counts.
  const latest = await readLatest(staged).catch(() => undefined);
  if (latest?.pending_event?.status === "added") {
    onChange(threadId, latest);
    progress.change({ [key]: "" });
    return;
  }
  const result = await addPhoneEvent(message.pending_event, accountEmail);
  if (result !== "added") {
    progress.change({ [key]: "" });
    conversation.complainOf(threadId, EVENT_ERRORS[result] ?? "Could not add that event.");
    return;
  }
  onChange(threadId, withAddedEvent(message));
  progress.change({ [key]: "added" });
  await confirmEvent(staged);
  void tellCalendar(session).catch(() => {});
}

/** Adding an event takes the phone's permission, but doesn't turn on what the user has left off. */
async function tellCalendar(session: Session): Promise<void> {
  const { calendar_enabled } = await readConnected(session);
  if (calendar_enabled) await refreshCalendar(session);
}

/** Tells the server that the calendar holds the event: else the app's next start would offer it once more. */
async function confirmEvent(staged: StagedMessage): Promise<void> {
  const { session, threadId, message, onChange } = staged;
  const confirm = () => confirmStagedEvent(session, threadId, message.id);
  const confirmed = await untilReached(confirm, () => !hasEnded(session)).catch(() => null);
  if (confirmed) onChange(threadId, withAddedEvent(confirmed));
}

const withAddedEvent = (message: AssistantMessage): AssistantMessage => ({
  ...message,
  pending_event: message.pending_event && { ...message.pending_event, status: "added" },
});
