import { fieldsOf, textOf } from "../../services/http/json-record";
import type { ContactThread } from "../../services/writing/threads-client";

type Contact = Pick<ContactThread, "id" | "contact_name" | "tone" | "goal">;

/** What can be said without knowing the chat, by a word in the tone or the goal. */
const BY_TONE = [
  ["playful", "okay but that was actually cute"],
  ["sincere", "i've been thinking about this"],
  ["casual", "wait what happened after that"],
];
const BY_GOAL = [
  ["date", "still thinking about that plan"],
  ["call", "would rather hear your voice than type this"],
];
export const QUIET_LINE = "this thread's gone quiet. tap in.";

/** An opener for somebody: from the last captured chat if it was with them. */
export function suggestionLine(snapshotJson: string, thread: Contact): string {
  return (
    lineFromChat(snapshotJson, thread) ||
    lineFor(thread.tone, BY_TONE) ||
    lineFor(thread.goal, BY_GOAL) ||
    QUIET_LINE
  );
}

const lineFor = (said: string, lines: string[][]) =>
  lines.find(([word]) => said.toLowerCase().includes(word))?.[1];

/** Whatever the keyboard has captured, a chat that can't be read has no line. */
function lineFromChat(snapshotJson: string, thread: Contact): string {
  try {
    const chat = fieldsOf(JSON.parse(snapshotJson));
    const name = textOf(chat.contact_name).toLowerCase();
    const isWithThem = name !== "" && name === thread.contact_name.toLowerCase();
    if (!isWithThem && chat.thread_id !== thread.id) return "";

    const suggested = entriesOf(chat.suggestions).map((entry) =>
      typeof entry === "string" ? entry : textOf(fieldsOf(entry).text),
    );
    const written = entriesOf(chat.messages)
      .map(fieldsOf)
      .filter(({ role }) => role === "me" || role === "them")
      .map(({ text }) => textOf(text));
    return suggested.find(Boolean) ?? written.filter(Boolean).at(-1) ?? "";
  } catch {
    return "";
  }
}

function entriesOf(list: unknown = []): unknown[] {
  if (!Array.isArray(list)) throw new Error("No list");
  return list;
}
