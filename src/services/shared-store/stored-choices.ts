import { SHARED_KEYS, type SharedKey } from "../../platform/keyboard-side/shared-keys";
import { fieldsOf } from "../http/json-record";
import { recordReader } from "../http/record-reader";
import { type Session, sessionMark } from "../http/session";
import { type PickedList, pickInList, readPickedList } from "../writing/picked-list";
import {
  WRITER_SUGGESTION_MODES,
  WRITER_SUGGESTION_PREF_KEYS,
  type WriterSuggestionMode,
} from "../writing/writer-catalog";
import { parseWriterSuggestions, textOfPicks } from "../writing/writer-lists";
import { OWN_KEYS } from "./own-keys";
import { parseSettingsJson } from "./settings-json";
import type { Texts } from "./shared-config";

/** What somebody has chosen on this phone. */
export interface Choices {
  /** Settings that the server hasn't heard of. */
  settings: Texts;
  /** The lists of the writer keys, with the picks that it hasn't heard of. */
  lists: Record<WriterSuggestionMode, PickedList>;
}

export const modeOf = (key: SharedKey): WriterSuggestionMode | undefined =>
  WRITER_SUGGESTION_MODES.find((mode) => WRITER_SUGGESTION_PREF_KEYS[mode] === key);

export const choicesTextIn = (stored: Texts): string =>
  parseSettingsJson(stored[SHARED_KEYS.settingsJson] ?? "")[OWN_KEYS.choicesJson] ?? "";

/** The session's record in the store; none when the store has only somebody else's. */
export function readChoices(session: Session, stored: Texts): Choices | null {
  try {
    const kept = fieldsOf(JSON.parse(choicesTextIn(stored)));
    if (kept.of !== sessionMark(session)) return null;
    // What this phone has set otherwise since is for itself alone.
    const waiting = Object.entries(fieldsOf(kept.settings)).filter(
      (one): one is [string, string] => one[1] === stored[one[0]],
    );
    return { settings: Object.fromEntries(waiting), lists: readLists(kept.lists) };
  } catch {
    return null;
  }
}

export const writeChoices = (session: Session, choices: Choices): string =>
  JSON.stringify({ of: sessionMark(session), ...choices });

/** The first record of a session: lists that are in the store already may be anybody's. */
export function firstChoices(stored: Texts): Choices {
  const first = (mode: WriterSuggestionMode): PickedList => {
    const found = listIn(stored, mode);
    return found ? { text: found, picks: {} } : { text: "" };
  };
  return {
    settings: {},
    lists: {
      translate: first("translate"),
      rewrite: first("rewrite"),
      humanize: first("humanize"),
    },
  };
}

/** Notes what was picked on the keyboard since the app last looked, and gives the lists that it changed. */
export function hearKeyboard({ lists }: Choices, stored: Texts): Texts {
  const heard: Texts = {};
  for (const mode of WRITER_SUGGESTION_MODES) {
    const picked = listIn(stored, mode);
    if (!picked || picked === lists[mode].text) continue;
    lists[mode] = pickInList(mode, lists[mode], picked);
    heard[WRITER_SUGGESTION_PREF_KEYS[mode]] = picked;
  }
  return heard;
}

const listIn = (stored: Texts, mode: WriterSuggestionMode): string =>
  textOfPicks(mode, parseWriterSuggestions(mode, stored[WRITER_SUGGESTION_PREF_KEYS[mode]] ?? ""));

const readLists = recordReader({
  translate: readPickedList,
  rewrite: readPickedList,
  humanize: readPickedList,
});
