/**
 * Texts that the server holds and the user edits: notes, names, answers. An edit knows the text on which
 * it was begun, lasts wherever the user goes meanwhile, and ends when the server holds it or the user goes
 * back without saving.
 */

import { createQueue } from "../../platform/queue";
import { createListeners, createStore } from "../../platform/store";
import { answerOrLook, ifTold } from "../answer-or-look";
import { inDoubt } from "../doubts";
import { hasEnded, needKey, onSessionEnd } from "../http/ended-sessions";
import { untilReached } from "../server-data/until-reached";
import { keepForReturn } from "../waiting-texts";
import {
  type Edit,
  fail,
  give,
  hasArrived,
  hasWords,
  isGiven,
  leave,
  settle,
  takeBack,
  textToSend,
  typeOn,
} from "./edit";

export type Texts<Field extends string> = Record<Field, string>;

/** An account's, and where in it: the texts of one record. */
export type EditKey = readonly [deviceKey: string, ...key: string[]];

export interface ServerTexts<Field extends string> {
  /** Asks what the server holds now, and shows it by `readNow`: other reads may tell of a text that was replaced. */
  read: () => Promise<Texts<Field>>;
  /** As they were told last, for where the server doesn't tell them again. */
  saved?: Texts<Field>;
  /**
   * Has the server hold what was changed, and shows what it answers; gives the texts that it holds then.
   *
   * @param all the changed ones among those that the server held just before
   */
  write: (changed: Partial<Texts<Field>>, all: Texts<Field>) => Promise<Texts<Field>>;
  /**
   * Values, like a name: when somebody else has changed one too, the user's own stays. Of all other texts
   * the words of both do.
   */
  values?: readonly NoInfer<Field>[];
}

type Edits<Field extends string> = Partial<Record<Field, Edit>>;

/** By key, then by field. */
export const edits = createStore<Partial<Record<string, Edits<string>>>>({});

/** One and the same, so that a screen isn't drawn anew for it. */
const NO_EDITS = {};

const lines = new Map<string, ReturnType<typeof createQueue>>();

export function editsAt<Field extends string>(key: EditKey) {
  const name = JSON.stringify(key);
  const get = (): Edits<Field> => edits.get()[name] ?? NO_EDITS;
  const fieldsOf = (texts: Partial<Record<Field, unknown>>) => Object.keys(texts) as Field[];
  const put = (field: Field, edit: Edit | undefined) =>
    edits.change({ [name]: { ...edits.get()[name], [field]: edit } });
  /** Has the edits of these fields become what `next` makes of them. */
  const change = (fields: Field[], next: (edit: Edit, field: Field) => Edit | undefined) => {
    for (const field of fields) {
      const edit = get()[field];
      const changed = edit && next(edit, field);
      if (changed !== edit) put(field, changed);
    }
  };

  const inTurn = lines.get(name) ?? createQueue();
  lines.set(name, inTurn);

  /** What the server holds can show that a save has arrived, though its answer was lost. */
  const hear = (held: Texts<Field>, values: readonly Field[] = []) =>
    change(fieldsOf(held), (edit, field) =>
      hasArrived(edit, held[field], values.includes(field)) ? settle(edit) : edit,
    );

  const bases = () =>
    Object.fromEntries(
      Object.entries<Edit | undefined>(get()).flatMap(([field, edit]) =>
        edit ? [[field, edit.base]] : [],
      ),
    ) as Texts<Field>;

  async function saveGiven(server: ServerTexts<Field>): Promise<void> {
    const { read, write, values = [], saved } = server;
    change(fieldsOf(get()), takeBack);
    if (!Object.values<Edit | undefined>(get()).some((edit) => edit && isGiven(edit))) return;
    const held = (await ifTold(read())) ?? { ...bases(), ...saved };
    hear(held, values);
    const changed: Partial<Texts<Field>> = {};
    change(fieldsOf(held), (edit, field) => {
      if (!isGiven(edit)) return edit;
      const text = textToSend(edit, held[field], values.includes(field));
      if (text !== held[field].trim()) changed[field] = text;
      return { ...edit, sent: edit.given, failure: undefined };
    });
    const lookAgain = async () => {
      const now = await read();
      hear(now, values);
      return fieldsOf(changed).some((field) => get()[field]?.sent !== undefined) ? null : now;
    };
    const isChanged = fieldsOf(changed).length > 0;
    const now = isChanged
      ? await answerOrLook(() => write(changed, { ...held, ...changed }), lookAgain)
      : held;
    change(fieldsOf(now), settle);
  }

  /** Fails as soon as a try does, for who looks on, and goes on until the server has the texts or refuses them. */
  const saveUntilThere = (server: ServerTexts<Field>): Promise<void> =>
    new Promise((resolve, reject) => {
      let missed: unknown;
      const save = () =>
        inTurn(() =>
          saveGiven(server).catch((failure: unknown) => {
            missed = failure;
            change(fieldsOf(get()), (edit) => fail(edit, failure));
            reject(inDoubt(failure, () => isOver));
            throw failure;
          }),
        );
      // What was given anew is tried by its own save.
      const isWanted = () =>
        Object.values<Edit | undefined>(get()).some((edit) => edit?.failure === missed);
      const isOver = needKey(key[0], untilReached(save, isWanted)).then(() => true);
      isOver.then(() => resolve(), reject);
    });

  return {
    get,
    /** `saved` is what the field showed when the typing began. */
    type(field: Field, saved: string, typed: string): void {
      if (hasEnded({ deviceKey: key[0] })) return;
      put(field, typeOn(get()[field], saved, typed));
    },
    /**
     * Saves what the fields read now: all that were edited, unless some are named. What fails stays in
     * them, and what may still work is tried on, whatever becomes of the page. Tells whether they hold nothing
     * else: nothing was typed there meanwhile.
     */
    async save(server: ServerTexts<Field>, fields = fieldsOf(get())): Promise<boolean> {
      change(fields, give);
      await saveUntilThere(server);
      return !fields.some((field) => {
        const edit = get()[field];
        return edit && hasWords(edit);
      });
    },
    /** For the user's own Back: what was never given to Save goes. */
    leave: () => change(fieldsOf(get()), leave),
    hear,
    /** For whatever else changes the record: its answer would bring back what a save has changed. */
    inTurn,
    /** The saved texts show again; all of them, unless some are named. */
    forget: (fields = fieldsOf(get())) => change(fields, () => undefined),
  };
}

const returns = createListeners<string[]>();

/** Hears the keys of edits that are back with their user. */
export const onEditBack = returns.subscribe;

export function bringBack(name: string, record?: Edits<string>): void {
  edits.change({ [name]: record });
  returns.tell(JSON.parse(name));
}
keepForReturn(() => Object.entries(edits.get()), bringBack);

/** Whoever signs out takes along what they have typed, but for what was given to Save and is on its way. */
export function forgetEdits(): void {
  for (const name of Object.keys(edits.get())) editsAt(JSON.parse(name)).leave();
}
onSessionEnd(forgetEdits);
