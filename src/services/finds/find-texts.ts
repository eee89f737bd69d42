import type { Stop } from "../../platform/stop";
import { collectionOf } from "../find-media/collection-of";
import { isRefusedKey, mayComeRight } from "../http/api-error";
import { hasEnded } from "../http/ended-sessions";
import { failureText } from "../http/failure-text";
import { serverWords } from "../http/server-words";
import type { Session } from "../http/session";
import { keepFields } from "../keep-fields";
import { editsAt, type ServerTexts, type Texts } from "../saved-texts/saved-texts";
import { tellDone } from "../tell-done";
import { isBeingRead, type SingleFind } from "./find";
import { moveFind, updateFindNote } from "./finds-client";
import { changeFind, findKey, readFindNow } from "./show-find";

/** What the user says of a find: a note, and the shelf that it is to lie on. */
type FindField = "note" | "shelf";

export const findEdits = (session: Session, findId: string) =>
  editsAt<FindField>(findKey(session, findId));

/** A find that is still being read lies on no shelf yet: from where it waits, its reading takes it away. */
export const textsOfFind = (find: SingleFind): Texts<FindField> => ({
  note: find.note,
  shelf: isBeingRead(find) ? "" : collectionOf(find),
});

/** How the server hears what the user says of a find. */
export function findTexts(session: Session, findId: string): ServerTexts<FindField> {
  let shelfNow = "";

  function heed(find: SingleFind): Texts<FindField> {
    const texts = textsOfFind(find);
    shelfNow = texts.shelf;
    return texts;
  }
  const change = async (send: () => Promise<SingleFind>) =>
    heed(await changeFind(session, findId, send));

  return {
    values: ["shelf"],
    read: async () => heed(await readFindNow(session, findId)),
    async write({ note, shelf = "" }, all) {
      let kept = all;
      if (note !== undefined) {
        kept = await change(() => updateFindNote(session, findId, note));
      }
      if (shelf && shelf.toLowerCase() !== shelfNow.toLowerCase()) {
        const move = () => moveFind(session, findId, shelf);
        kept = await change(move).catch((failure) => unlessThere(failure, kept));
      }
      return kept;
    },
  };
}

/** Its analysis may have put a find on the shelf meanwhile, or a move whose answer was lost. */
function unlessThere<Kept>(failure: unknown, kept: Kept): Kept {
  if (/already on that collection/i.test(failureText(failure, ""))) return kept;
  throw failure;
}

/** Has the server hold what was said of a find. */
export const saveTexts = (session: Session, findId: string): Promise<boolean> =>
  findEdits(session, findId).save(findTexts(session, findId));

/**
 * The same for a page that has gone; tells whether the server has heard it. What that refuses is told, and waits
 * on the find's own page.
 */
export async function saveLeftTexts(session: Session, findId: string): Promise<boolean> {
  if (hasEnded(session)) return false;
  return saveTexts(session, findId).catch((failure: unknown) => {
    if (mayComeRight(failure) || isRefusedKey(failure)) return false;
    tellDone(session, serverWords(failure, "Could not save the note"));
    return true;
  });
}

/** Goes on with what was said of finds when the phone ended the app, or the server the session. */
export const keepTexts = (session: Session): Stop =>
  keepFields(session, ([topic, findId = ""]) => {
    if (topic === "find") void saveLeftTexts(session, findId);
  });

/** What is said of a find while it is made: it is there already, and hears of this as soon as it can. */
export async function sayOfNew(
  session: Session,
  find: SingleFind,
  said: Partial<Texts<FindField>>,
): Promise<void> {
  const { type } = findEdits(session, find.id);
  if (said.note) type("note", find.note, said.note);
  if (said.shelf) type("shelf", "", said.shelf);
  await saveLeftTexts(session, find.id);
}
