import { useEffect, useEffectEvent, useSyncExternalStore } from "react";
import { failureText } from "../http/failure-text";
import { type Edit, fieldText, isUnsaved } from "./edit";
import {
  edits as allEdits,
  type EditKey,
  editsAt,
  type ServerTexts,
  type Texts,
} from "./saved-texts";

interface SavedTextsOptions<Field extends string> extends ServerTexts<Field> {
  key: EditKey;
  /** As the server last told them; missing until it has, and then there is nothing to type in. */
  saved: Texts<Field> | undefined;
}

/** The texts of one record for a screen's fields: the server's, and over them what the user types. */
export function useSavedTexts<Field extends string>(options: SavedTextsOptions<Field>) {
  const { key, saved, ...server } = options;
  const { get, type, save, hear, leave, forget, inTurn } = editsAt<Field>(key);
  const edits = useSyncExternalStore(allEdits.subscribe, get, get);
  const fields = Object.keys(saved ?? {}) as Field[];
  const hearSaved = useEffectEvent(() => saved && hear(saved, server.values));
  const savedNow = JSON.stringify(saved);
  // biome-ignore lint/correctness/useExhaustiveDependencies: only what is newly told can show it, and long texts take time to compare.
  useEffect(() => void hearSaved(), [savedNow]);
  return {
    /** What the fields show. */
    texts:
      saved &&
      (Object.fromEntries(
        fields.map((field) => [field, fieldText(edits[field], saved[field])]),
      ) as Texts<Field>),
    /** Why the last save has failed, also one that its page was left for; "" when none has. */
    error(failed: string, wordsOf = failureText): string {
      const edit = Object.values<Edit | undefined>(edits).find((one) => one?.failure !== undefined);
      return edit ? wordsOf(edit.failure, failed) : "";
    },
    isEdited: fields.some((field) => saved && isUnsaved(edits[field], saved[field])),
    type(field: Field, text: string) {
      if (saved) type(field, saved[field], text);
    },
    /** Saves what the fields show. */
    save: () => save({ ...server, saved }, fields),
    leave,
    forget,
    inTurn,
  };
}
