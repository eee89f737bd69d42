/**
 * What the user chooses lives twice: in the store, for the keyboard, and on the server, for their other
 * phones. On both sides the last choice of a key wins. A choice that the server hasn't heard of outlives
 * the app: which ones these are is kept in the store too.
 */
import { getSharedItem, setSharedItem } from "../../platform/keyboard-side/shared-storage";
import { createQueue } from "../../platform/queue";
import { createListeners } from "../../platform/store";
import { hasEnded } from "../http/ended-sessions";
import type { Session } from "../http/session";
import { WRITER_SUGGESTION_MODES, WRITER_SUGGESTION_PREF_KEYS } from "../writing/writer-catalog";
import {
  type Choices,
  choicesOf,
  forgetChoice,
  leaveChoices,
  readPicks,
  saveChoices,
} from "./choice-record";
import { type Choice, newestChoice, newestPicks } from "./newest-choice";
import type { SharedKey } from "./shared-keys";
import { storeFor } from "./store-for";

export type Texts = Partial<Record<SharedKey, string>>;

const inTurn = createQueue();

/** Counts what happens to the choices: the time doesn't tell apart what happens at once. */
let moment = 0;

/** When a key was last chosen, told or taken over. It is never over while the server is being told. */
const changedAt = new Map<SharedKey, number>();

const hasChanged = (key: SharedKey) =>
  changedAt.set(key, Math.max(changedAt.get(key) ?? 0, ++moment));

/** Waiting choices that can be told as they are. Before any other is, the server is asked for its own. */
const ready = new Set<SharedKey>();

export const isReady = (key: SharedKey): boolean => ready.has(key);

const elsewhere = createListeners<Texts>();

/** Hears of what the keyboard and other phones have chosen, once it is stored. */
export const onChosenElsewhere = elsewhere.subscribe;

/** To be called before the server is asked for what it knows. */
export const watchChoices = (): number => ++moment;

/** Whether a key has changed since the server was asked, whose answer is out of date then. */
const isNewerHere = (key: SharedKey, asked: number): boolean => (changedAt.get(key) ?? 0) > asked;

/** Stores what this phone alone decides, and what an answer that is still on its way doesn't undo. */
export const storeHere = (key: SharedKey, text: string): Promise<void> =>
  inTurn(async () => {
    await setSharedItem(key, text);
    forgetChoice(key);
    hasChanged(key);
  });

/** Stores a choice, which from now on waits to be told. */
export const choose = (session: Session, key: SharedKey, text: string) =>
  withChoices(session, async (choices) => {
    await storeFor(session, key, text);
    wait(choices, key, text);
    await saveChoices(session);
  });

/** Takes over what the server has told, but for what is newer here; gives what was taken over. */
export const takeOver = (session: Session, told: Texts, asked: number) =>
  withChoices(session, async (choices) => {
    const taken: Texts = {};
    const changed: Texts = {};
    /** Whether nothing has to be asked for again: an answer that is out of date for a key says nothing of it. */
    let isWhole = true;
    try {
      for (const [key, theirs] of entriesOf(told)) {
        if (isNewerHere(key, asked)) {
          isWhole = false;
          continue;
        }
        const newest = newestOf(key, choices[key], theirs);
        if ((await getSharedItem(key)) !== newest.text) {
          await storeFor(session, key, newest.text);
          changed[key] = newest.text;
        }
        choices[key] = newest;
        changedAt.set(key, asked);
        if (newest.state === "waiting") ready.add(key);
        else taken[key] = theirs;
      }
    } finally {
      await saveChoices(session);
      if (Object.keys(changed).length > 0) elsewhere.tell(changed);
    }
    return { taken, isWhole };
  });

/**
 * Tells the server of the choices that are ready for it, all at once, and gives its answer. What fails
 * waits on, and so does what is chosen meanwhile.
 */
export async function tellReady<Answer>(
  session: Session,
  isMeant: (key: SharedKey) => boolean,
  tell: (texts: Texts) => Promise<Answer>,
): Promise<Answer | undefined> {
  const sent = await withChoices(session, async (choices) => {
    const waiting = waitingOf(choices).filter(([key]) => ready.has(key) && isMeant(key));
    for (const [key] of waiting) {
      ready.delete(key);
      changedAt.set(key, Number.POSITIVE_INFINITY);
    }
    return waiting;
  });
  if (!sent?.length) return;
  try {
    const answer = await tell(Object.fromEntries(sent.map(([key, { text }]) => [key, text])));
    await withChoices(session, async (choices) => {
      for (const [key, choice] of sent) {
        if (choices[key] === choice) choices[key] = { text: choice.text, state: "told" };
      }
      await saveChoices(session);
    });
    return answer;
  } finally {
    for (const [key] of sent) changedAt.set(key, ++moment);
  }
}

/** What a session that has just ended leaves to be told. */
export const takeLeft = (session: Session) => waitingOf(leaveChoices(session));
export type Left = ReturnType<typeof takeLeft>;

/** Whether choices wait that the server must be asked about before they can be told. */
export const hasOverdue = (session: Session, isMeant: (key: SharedKey) => boolean) =>
  withChoices(session, async (choices) =>
    waitingOf(choices).some(([key]) => !ready.has(key) && isMeant(key)),
  );

/** One job after the other; none for a session that has ended. */
const withChoices = <T>(session: Session, job: (choices: Choices) => Promise<T>) =>
  inTurn(async () => {
    if (hasEnded(session)) return;
    const choices = await choicesOf(session);
    await hearKeyboard(session, choices);
    return job(choices);
  });

/** What was picked on the keyboard since the app last looked counts like a choice in the app. */
async function hearKeyboard(session: Session, choices: Choices): Promise<void> {
  const heard: Texts = {};
  for (const mode of WRITER_SUGGESTION_MODES) {
    const key = WRITER_SUGGESTION_PREF_KEYS[mode];
    const text = await readPicks(mode);
    if (!text || text === choices[key]?.text) continue;
    wait(choices, key, text);
    heard[key] = text;
  }
  if (Object.keys(heard).length === 0) return;
  await saveChoices(session);
  elsewhere.tell(heard);
}

function wait(choices: Choices, key: SharedKey, text: string): void {
  choices[key] = { text, state: "waiting" };
  ready.add(key);
  hasChanged(key);
}

const entriesOf = <Value>(record: Partial<Record<SharedKey, Value>>) =>
  Object.entries(record) as [SharedKey, Value][];

const waitingOf = (choices: Choices) =>
  entriesOf(choices).filter(([, { state }]) => state === "waiting");

function newestOf(key: SharedKey, ours: Choice | undefined, theirs: string): Choice {
  const mode = WRITER_SUGGESTION_MODES.find((mode) => WRITER_SUGGESTION_PREF_KEYS[mode] === key);
  return mode && ours ? newestPicks(mode, ours, theirs) : newestChoice(ours, theirs);
}
