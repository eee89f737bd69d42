/**
 * Texts that the server holds and the user edits: notes, names, answers. An edit knows the text on which
 * it was begun, lasts wherever the user goes meanwhile, and ends when the server holds it.
 */

import { createQueue } from "../../platform/queue";
import { createStore } from "../../platform/store";
import { withoutTurns } from "../../words/without-turns";
import {
  afterSave,
  type Edit,
  keepOurs,
  type Merge,
  type Sending,
  textToSend,
  typeOn,
} from "./edit";
import { mergeTexts } from "./merge-texts";

export type Texts<Field extends string> = Record<Field, string>;

/** An account's, and where in it: the texts of one record. */
export type EditPlace = readonly [deviceKey: string, ...place: string[]];

export interface ServerTexts<Field extends string> {
  /** Asks what the server holds now, and shows it. */
  read: () => Promise<Texts<Field>>;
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

/** By place, then by field. They last as long as the app runs. */
const edits = createStore<Partial<Record<string, Edits<string>>>>({});

/** One and the same, so that a screen isn't drawn anew for it. */
const NO_EDITS = {};

const lines = new Map<string, ReturnType<typeof createQueue>>();

export function editsAt<Field extends string>(place: EditPlace) {
  const name = JSON.stringify(place);
  const get = (): Edits<Field> => edits.get()[name] ?? NO_EDITS;
  const put = (field: Field, edit: Edit | undefined) =>
    edits.change({ [name]: { ...edits.get()[name], [field]: edit } });
  const inTurn = lines.get(name) ?? createQueue();
  lines.set(name, inTurn);

  const isAllSaved = () => !Object.values(get()).some(Boolean);

  async function saveNow(server: ServerTexts<Field>, pressed: Edits<Field>): Promise<boolean> {
    const { read, write, values = [] } = server;
    if (isAllSaved()) return true;
    const held = await read();
    const saves = (Object.keys(held) as Field[]).flatMap((field) => {
      const edit = get()[field];
      const isValue = values.includes(field);
      // Half a name is none: what was typed since the press waits for the next one.
      const typed = (isValue ? pressed[field] : edit)?.typed;
      if (!edit || typed === undefined) return [];
      // An earlier save has done what this press was for: it would undo what others have named since.
      if (isValue && typed.trim() === edit.base && edit.sent.length === 0) return [];
      const merge: Merge = isValue ? keepOurs : mergeTexts;
      const text = textToSend({ ...edit, typed }, held[field], merge);
      const sending: Sending = { typed, text, over: held[field].trim(), merge };
      put(field, { ...edit, sent: [...edit.sent, sending] });
      return [{ field, sending }];
    });

    const changed: Partial<Texts<Field>> = {};
    for (const { field, sending } of saves) {
      if (sending.text !== sending.over) changed[field] = sending.text;
    }
    const isChanged = Object.keys(changed).length > 0;
    const kept = isChanged ? await write(changed, { ...held, ...changed }) : held;

    for (const { field, sending } of saves) {
      const edit = get()[field];
      // A sign-out has taken it away, or it was begun anew on what the server showed meanwhile.
      if (!edit?.sent.includes(sending)) continue;
      put(field, afterSave(edit, { ...sending, text: kept[field] }));
    }
    return isAllSaved();
  }

  return {
    get,
    /** `saved` is what the field showed when the typing began. */
    type: (field: Field, saved: string, typed: string) =>
      // As the server's answer will read: else it would look like somebody else's text.
      put(field, typeOn(get()[field], saved, withoutTurns(typed))),
    /**
     * Saves the texts as they read when its turn has come, and the values as they read now. What fails
     * stays in the fields. Tells whether all is saved: nothing was typed meanwhile.
     */
    save(server: ServerTexts<Field>): Promise<boolean> {
      const pressed = get();
      return inTurn(() => saveNow(server, pressed));
    },
    /** For whatever else changes the record: its answer would bring back what a save has changed. */
    inTurn,
    forget: () => edits.change({ [name]: undefined }),
  };
}

export const subscribeEdits = edits.subscribe;

/** The next person on this phone starts with empty fields. */
export const forgetEdits = () => edits.set({});
