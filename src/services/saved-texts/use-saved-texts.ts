import { useSyncExternalStore } from "react";
import {
  type EditPlace,
  editsAt,
  type ServerTexts,
  subscribeEdits,
  type Texts,
} from "./saved-texts";

interface SavedTextsOptions<Field extends string> extends ServerTexts<Field> {
  place: EditPlace;
  /** As the server last told them; missing until it has, and then there is nothing to type in. */
  saved: Texts<Field> | undefined;
}

/** The texts of one record for a screen's fields: the server's, and over them what the user types. */
export function useSavedTexts<Field extends string>(options: SavedTextsOptions<Field>) {
  const { place, saved, ...server } = options;
  const { get, type, save, forget } = editsAt<Field>(place);
  const edits = useSyncExternalStore(subscribeEdits, get, get);
  const typed: Partial<Texts<Field>> = {};
  for (const field in edits) if (edits[field]) typed[field] = edits[field].typed;
  return {
    /** What the fields show. */
    texts: saved && { ...saved, ...typed },
    isEdited: Object.keys(typed).some(
      (field) => typed[field as Field]?.trim() !== saved?.[field as Field].trim(),
    ),
    type(field: Field, text: string) {
      if (saved) type(field, saved[field], text);
    },
    save: () => save(server),
    /** Shows the server's texts again. */
    forget,
  };
}
