import { getSharedItem } from "../../platform/keyboard-side/shared-storage";
import { fieldsOf } from "../http/json-record";
import { type Session, sessionMark } from "../http/session";
import {
  WRITER_SUGGESTION_MODES,
  WRITER_SUGGESTION_PREF_KEYS,
  type WriterSuggestionMode,
} from "../writing/writer-catalog";
import { parseWriterSuggestions, serializeWriterSuggestions } from "../writing/writer-lists";
import { type Choice, readChoice } from "./newest-choice";
import { SHARED_KEYS, type SharedKey } from "./shared-keys";
import { storeFor } from "./store-for";

/** What the app knows of the keys that phone and server share. */
export type Choices = Partial<Record<SharedKey, Choice>>;

/** Of the last session that was asked for; `of` tells sessions apart, and is no way back to a key. */
let record: { of: string; choices: Choices } = { of: "", choices: {} };

/** The choices of a session, to be changed in place. They outlive the app once they are saved. */
export async function choicesOf(session: Session): Promise<Choices> {
  // Who isn't signed in has nothing to tell.
  if (!session.deviceKey) return findLists();

  const of = sessionMark(session);
  if (record.of === of) return record.choices;
  const kept = readKept(of, await getSharedItem(SHARED_KEYS.choicesJson));
  record = { of, choices: kept ?? (await findLists()) };
  if (!kept) await saveChoices(session);
  return record.choices;
}

/** Hands over the choices of a session that has ended: the next one begins without them. */
export function leaveChoices(session: Session): Choices {
  const { of, choices } = record;
  if (of !== sessionMark(session)) return {};
  record = { of: "", choices: {} };
  return choices;
}

export async function saveChoices(session: Session): Promise<void> {
  if (!session.deviceKey) return;
  await storeFor(session, SHARED_KEYS.choicesJson, JSON.stringify(record));
}

/** For a key that this phone has decided by itself. */
export function forgetChoice(key: SharedKey): void {
  delete record.choices[key];
}

/** The list of a writer key as the keyboard has it now; "" when nothing was picked. */
export async function readPicks(mode: WriterSuggestionMode): Promise<string> {
  const stored = await getSharedItem(WRITER_SUGGESTION_PREF_KEYS[mode]);
  const picks = parseWriterSuggestions(mode, stored);
  return picks.length > 0 ? serializeWriterSuggestions(mode, picks) : "";
}

function readKept(of: string, text: string): Choices | null {
  try {
    const kept = fieldsOf(JSON.parse(text));
    const choices = Object.entries(fieldsOf(kept.choices));
    return kept.of === of
      ? Object.fromEntries(choices.map(([key, choice]) => [key, readChoice(choice)]))
      : null;
  } catch {
    return null;
  }
}

async function findLists(): Promise<Choices> {
  const choices: Choices = {};
  for (const mode of WRITER_SUGGESTION_MODES) {
    choices[WRITER_SUGGESTION_PREF_KEYS[mode]] = { text: await readPicks(mode), state: "found" };
  }
  return choices;
}
