/**
 * What the user chooses lives twice: in the store, for the keyboard, and on the server, for their other
 * phones. What was chosen here waits in a record of the store until the server has heard of it, and lies
 * over whatever the server tells meanwhile: of a setting its new value, of a list only the entries that
 * were added or taken away. Everything else is as the server tells it.
 *
 * The keyboard writes whole lists. What differs there from the list that the app last saw was picked on it.
 */

import type { SharedKey } from "../../platform/keyboard-side/shared-keys";
import { getAllShared } from "../../platform/keyboard-side/shared-storage";
import { createQueue } from "../../platform/queue";
import { steadyNow } from "../../platform/steady-clock";
import { createListeners } from "../../platform/store";
import { hasEnded } from "../http/ended-sessions";
import { LONGEST_LAG_MS, LONGEST_PAST_MS } from "../http/just-told";
import type { Session } from "../http/session";
import { keptByAccount } from "../kept";
import { joinList, type PickedList, pickInList, withoutTold } from "../writing/picked-list";
import { WRITER_SUGGESTION_PREF_KEYS, type WriterSuggestionMode } from "../writing/writer-catalog";
import { OWN_KEYS } from "./own-keys";
import type { Texts } from "./shared-config";
import { storeFor } from "./store-for";
import {
  type Choices,
  choicesTextIn,
  firstChoices,
  hearKeyboard,
  modeOf,
  readChoices,
  writeChoices,
} from "./stored-choices";
import type { TextKey } from "./texts";

const inTurn = createQueue();

const elsewhere = createListeners<Texts>();

/** Hears of what the keyboard and other phones have chosen, once it is stored. */
export const onChosenElsewhere = elsewhere.subscribe;

/** In milliseconds, and later than the last one: the time alone doesn't tell apart what happens at once. */
let moment = 0;
const nextMoment = (): number => {
  moment = Math.max(steadyNow(), moment + 0.001);
  return moment;
};

/** What the server has of a key, as far as the phone knows. */
interface Known {
  text?: string;
  /** Of which moment that is. */
  at: number;
  /** What it was before the latest choices here, and until when the server may still tell so. */
  past: Map<string, number>;
}
const knownOf = keptByAccount((): Known => ({ at: Number.NEGATIVE_INFINITY, past: new Map() }));

/** To be called before the server is asked for what it knows. */
export const watchChoices = (): number => nextMoment() - LONGEST_LAG_MS;

/** Takes what the server has told of a key, unless that may miss what the phone knows by now. */
export function hearKnown(session: Session, key: SharedKey, text: string, asked: number): boolean {
  const known = knownOf(session, key);
  if (known.at > asked || (known.past.get(text) ?? 0) > steadyNow()) return false;
  Object.assign(known, { text, at: asked });
  return true;
}

/** Stores what is decided on this phone, for itself alone. */
export const storeHere = (session: Session, key: TextKey, text: string): Promise<void> =>
  inTurn(async () => void (await storeFor(session, key, text)));

/** Stores a choice, which from now on waits to be told. */
export function choose(session: Session, key: SharedKey, text: string): Promise<void> {
  const mode = modeOf(key);
  if (mode) return chooseInList(session, mode, () => text);
  return withChoices(session, async ({ settings }, _, keepChoices, stored) => {
    settings[key] = text;
    knownOf(session, key).text ??= stored[key];
    // First: should the app end in between, the setting is as it was, and no server is left untold.
    await keepChoices();
    await storeFor(session, key, text);
  });
}

/** Changes a list as it is by then: the keyboard may have picked in it since the app last looked. */
export const chooseInList = (
  session: Session,
  mode: WriterSuggestionMode,
  change: (text: string) => string,
): Promise<void> =>
  withChoices(session, async ({ lists }) => {
    const text = change(lists[mode].text);
    await storeFor(session, WRITER_SUGGESTION_PREF_KEYS[mode], text);
    lists[mode] = pickInList(mode, lists[mode], text);
  });

/** Stores a list that nobody has picked: it counts if the server has none. */
export const propose = (session: Session, mode: WriterSuggestionMode, text: string) =>
  withChoices(session, (choices, put) => putList(choices, put, mode, { text, picks: {} }));

/** What was chosen here; nothing once the session has ended. */
export const choicesOf = (session: Session) => withChoices(session, async (choices) => choices);

/** The same of a session that has just ended, while the store still has it. */
export async function leftChoices(session: Session): Promise<Choices | null> {
  const stored = await getAllShared();
  const choices = readChoices(session, stored);
  if (choices) hearKeyboard(choices, stored);
  return choices;
}

/**
 * Takes over what the server has told, but for what waits here and what is out of date. Gives the rest, and
 * whether all was up to date.
 *
 * @param asked from `watchChoices`, called before the server was asked
 */
export const takeOver = (session: Session, told: Texts, asked: number) =>
  withChoices(session, async (choices, put, _, stored) => {
    const taken: Texts = {};
    let isWhole = true;
    for (const [key, theirs] of entriesOf(told)) {
      if (!hearKnown(session, key, theirs, asked)) {
        isWhole &&= theirs === (stored[key] ?? "");
        continue;
      }
      const mode = modeOf(key);
      if (mode) {
        await putList(choices, put, mode, joinList(mode, choices.lists[mode], theirs));
      } else if (choices.settings[key] === undefined) {
        await put(key, theirs);
        taken[key] = theirs;
      }
    }
    return { taken, isWhole };
  });

/** The server has heard of these choices, and has these texts now. What was chosen since waits on. */
export const markTold = (session: Session, sent: Choices, texts: Texts) =>
  withChoices(session, async (choices, put) => {
    for (const [key, text] of entriesOf(texts)) {
      const known = knownOf(session, key);
      if (known.text !== undefined) known.past.set(known.text, steadyNow() + LONGEST_PAST_MS);
      known.past.delete(text);
      Object.assign(known, { text, at: nextMoment() });
      const mode = modeOf(key);
      if (mode) {
        const waiting = withoutTold(choices.lists[mode], sent.lists[mode]);
        await putList(choices, put, mode, joinList(mode, waiting, text));
      } else if (choices.settings[key] === text) delete choices.settings[key];
    }
  });

type Put = (key: SharedKey, text: string) => Promise<void>;

/** One job after the other, each with the record as it is by then; none for a session that has ended. */
const withChoices = <T>(
  session: Session,
  job: (choices: Choices, put: Put, keepChoices: () => Promise<void>, stored: Texts) => Promise<T>,
) =>
  inTurn(async () => {
    if (hasEnded(session)) return;
    const stored: Texts = await getAllShared();
    const choices = readChoices(session, stored) ?? firstChoices(stored);
    const changed = hearKeyboard(choices, stored);
    const put: Put = async (key, text) => {
      const isStored = (stored[key] ?? "") === text;
      // A setting is told all the same: an app that began without its store doesn't know it.
      if (isStored ? !modeOf(key) : await storeFor(session, key, text)) changed[key] = text;
    };
    let kept = choicesTextIn(stored);
    const keepChoices = async () => {
      const record = writeChoices(session, choices);
      // Who isn't signed in has nothing to tell.
      if (!session.deviceKey || record === kept) return;
      await storeFor(session, OWN_KEYS.choicesJson, record);
      kept = record;
    };
    try {
      return await job(choices, put, keepChoices, stored);
    } finally {
      await keepChoices();
      if (Object.keys(changed).length > 0 && !hasEnded(session)) elsewhere.tell(changed);
    }
  });

/** Notes a list only once it is stored: what differs from the store would pass for a pick on the keyboard. */
async function putList({ lists }: Choices, put: Put, mode: WriterSuggestionMode, list: PickedList) {
  await put(WRITER_SUGGESTION_PREF_KEYS[mode], list.text);
  lists[mode] = list;
}

const entriesOf = (texts: Texts) => Object.entries(texts) as [SharedKey, string][];
