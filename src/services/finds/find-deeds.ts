/** What is done with finds so that a lost answer neither does it twice nor calls it a failure. */
import { newsBefore, removeOrLook } from "../answer-or-look";
import { createDeeds } from "../deeds";
import { ApiError } from "../http/api-error";
import type { Session } from "../http/session";
import { createMakings } from "../makings";
import { keptItems, removeItem } from "../server-data/changes";
import type { Find, SingleFind } from "./find";
import { findEdits, sayOfNew, textsOfFind } from "./find-texts";
import { cloneFind, createFind, deleteFind, getFind, listFinds, moveFind } from "./finds-client";
import {
  declineFriendShare,
  type FriendShare,
  keepFriendShare,
  listFriendShares,
} from "./friend-shares-client";
import { isSameShelf } from "./shelf-name";
import { changeFind, readFindNow, showFindGone, shownRecords } from "./show-find";
import { typedFind } from "./typed-find";

const makings = createMakings<Find, SingleFind>();

const newestFinds = async (session: Session) => (await listFinds(session)).items;

/**
 * Has the server make a find of `what`, a new one or a copy. After a lost answer it is looked for among
 * the newest finds before another one is made, also when the user tries again.
 *
 * @param way in which it is made: the same can be kept in several
 */
export async function makeOnce<What>(
  session: Session,
  way: string,
  what: What,
  make: (session: Session, what: What) => Promise<SingleFind>,
  isIt: (find: Find) => boolean,
  look: (before?: readonly Find[]) => Promise<readonly Find[]> = () => newestFinds(session),
): Promise<SingleFind> {
  const made = await makings(session, way, JSON.stringify(what)).once({
    what,
    before: () => keptItems([session.deviceKey, "library"]),
    look,
    send: () => make(session, what),
    isIt,
  });
  return "topic" in made ? made : { ...made, topic: made.category };
}

interface TypedOptions {
  shelf?: string;
  /** It is there, though its note and its shelf may still be on their way. */
  onMade?: () => void;
}

/** Keeps a link or a text that the user typed; what was typed around a link becomes its note. */
export async function keepTyped(
  session: Session,
  way: string,
  typed: string,
  { shelf, onMade }: TypedOptions = {},
): Promise<SingleFind> {
  const { find, note } = typedFind(typed);
  const isIt = ({ url, text }: Find) => (find.url ? url === find.url : text === find.text);
  async function look(before?: readonly Find[]): Promise<readonly Find[]> {
    // The line that loses the answer often loses this one too. Then the newest find of all is it, or none.
    if (!before) return newestFinds(session).catch(() => []);
    const finds = await newestFinds(session);
    return before.length > 0 ? finds : finds.slice(0, 1);
  }
  const made = await makeOnce(session, way, find, createFind, isIt, look);
  onMade?.();
  await sayOfNew(session, made, { note, shelf });
  return note ? { ...made, note } : made;
}

export const cloneOnce = (session: Session, findId: string, shelf: string): Promise<SingleFind> =>
  makeOnce(
    session,
    "clone",
    { findId, shelf },
    (_, copy) => cloneFind(session, copy.findId, copy.shelf),
    ({ category }) => isSameShelf(category, shelf),
  );

const moves = createDeeds<SingleFind | null, SingleFind>();

/** A shelf that was chosen for the find before, and is still on its way, counts no more. */
export async function moveOnce(
  session: Session,
  findId: string,
  shelf: string,
): Promise<SingleFind> {
  const { inTurn, forget } = findEdits(session, findId);
  const move = () =>
    moves(session, findId).once({
      what: shelf,
      // A find that lies there already is refused.
      before: () => null,
      look: () => getFind(session, findId),
      send: () => moveFind(session, findId, shelf),
      find: (now) => (now && isSameShelf(textsOfFind(now).shelf, shelf) ? now : null),
    });
  const find = await inTurn(() => changeFind(session, findId, move));
  forget(["shelf"]);
  return find;
}

/** With what was typed on it here, but with no note from another phone that the user hasn't seen. */
export async function deleteOnce(session: Session, findId: string): Promise<void> {
  const { get, inTurn, forget } = findEdits(session, findId);
  const read = () => readFindNow(session, findId);
  async function remove(): Promise<void> {
    const told = shownRecords(session, findId).map(({ told_note }) => told_note);
    const known = [...told, get().note?.given].flatMap((note) => note?.trim() ?? []);
    const isNews = ({ note }: SingleFind) =>
      note.trim() !== "" && known.length > 0 && !known.includes(note.trim());
    const isChanged = await newsBefore(read, isNews);
    if (isChanged) throw new ApiError(409, "This save has a new note. Look at it first.");
    await deleteFind(session, findId);
  }
  await inTurn(() => removeOrLook(remove, read));
  forget();
  showFindGone(session, findId);
}

const SHARE_ANSWERS = { keep: keepFriendShare, decline: declineFriendShare };

const shareAnswers = createDeeds<readonly FriendShare[], unknown>();

/** Keeps or declines what a friend has sent. Without an answer, a share that waits no more is answered. */
export async function answerShareOnce(
  session: Session,
  shareId: string,
  answer: keyof typeof SHARE_ANSWERS,
): Promise<void> {
  await shareAnswers(session, shareId).once({
    what: answer,
    // It waits there.
    before: () => [],
    look: () => listFriendShares(session),
    send: () => SHARE_ANSWERS[answer](session, shareId),
    find: (waiting) => (waiting.some(({ id }) => id === shareId) ? null : answer),
  });
  removeItem([session.deviceKey, "friend shares"], shareId);
}
