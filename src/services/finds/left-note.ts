import { draftAt } from "../drafts";
import type { Session } from "../http/session";
import { markLibraryChanged } from "../server-data/changes";
import { updateFindNote } from "./finds-client";

/** Saves a note whose card has gone. If that fails, the note waits on the find's own page. */
export const saveLeftNote = (session: Session, findId: string, note: string): Promise<void> =>
  updateFindNote(session, findId, note).then(
    () => markLibraryChanged(session.deviceKey),
    () => draftAt(session.deviceKey, "note", findId).type(note),
  );

/** The note of a card that has gone before its share was saved, by the token of the card. */
export const noteOfCard = (session: Session, token: string) =>
  draftAt(session.deviceKey, "note of card", token);
