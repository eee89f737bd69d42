/**
 * Texts that the server holds and the user edits: notes, names, answers. An edit knows the text on which
 * it was begun, lasts wherever the user goes meanwhile, and ends when the server holds it.
 */
import { createStore } from "../../platform/store";
import { createQueue } from "../queue";
import { afterSave, type Edit, keepOurs, type Merge, textToSend, typeOn } from "./edit";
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
  values?: readonly Field[];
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

  /** Changes an edit that is still there: a sign-out takes it away for good. */
  const change = (field: Field, next: (edit: Edit) => Edit | undefined) => {
    const edit = get()[field];
    if (edit) put(field, next(edit));
  };

  async function saveNow({ read, write, values = [] }: ServerTexts<Field>): Promise<void> {
    const fieldsEdited = () =>
      Object.entries<Edit | undefined>(get()).flatMap(([field, edit]) =>
        edit ? [{ field: field as Field, edit }] : [],
      );
    if (fieldsEdited().length === 0) return;
    const held = await read();
    const sending = fieldsEdited().map(({ field, edit }) => {
      const merge: Merge = values.includes(field) ? keepOurs : mergeTexts;
      return { field, merge, typed: edit.typed, text: textToSend(edit, held[field], merge) };
    });
    const changed = sending.filter(({ field, text }) => text !== held[field].trim());
    const sent: Partial<Texts<Field>> = {};
    for (const { field, typed, text } of changed) {
      sent[field] = text;
      change(field, (edit) => ({ ...edit, sent: [...edit.sent, { typed, text }] }));
    }
    const kept = changed.length > 0 ? await write(sent, { ...held, ...sent }) : held;
    for (const { field, merge, typed } of sending) {
      change(field, (edit) => afterSave(edit, { typed, text: kept[field] }, merge));
    }
  }

  return {
    get,
    /** `saved` is what the field showed when the typing began. */
    type: (field: Field, saved: string, typed: string) =>
      put(field, typeOn(get()[field], saved, typed)),
    /** Saves all that was typed until its turn has come. What fails stays in the fields. */
    save: (server: ServerTexts<Field>): Promise<void> => inTurn(() => saveNow(server)),
    forget: () => edits.change({ [name]: undefined }),
  };
}

export const subscribeEdits = edits.subscribe;

/** The next person on this phone starts with empty fields. */
export const forgetEdits = () => edits.set({});
