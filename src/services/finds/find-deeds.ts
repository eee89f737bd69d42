/** What is done with finds so that a lost answer neither does it twice nor calls it a failure. */
import { answerOrLook } from "../answer-or-look";
import { createDeeds } from "../deeds";
import { isGone } from "../http/api-error";
import type { Session } from "../http/session";
import type { Find, SingleFind } from "./find";
import { findEdits, textsOfFind } from "./find-texts";
import { cloneFind, deleteFind, getFind, listFinds, moveFind } from "./finds-client";
import { listFriendShares } from "./friend-shares-client";

const isSame = (shelf: string, other: string) => shelf.toLowerCase() === other.toLowerCase();

const makings = createDeeds<readonly Find[], SingleFind>();

/**
 * Has the server make a find, a new one or a copy. After a lost answer it is looked for among the newest
 * finds before another one is made, also when the user tries again.
 *
 * @param what tells it from others that are made at the same time
 */
export const makeOnce = (
  session: Session,
  what: readonly string[],
  make: () => Promise<SingleFind>,
  isIt: (find: Find) => boolean,
): Promise<SingleFind> =>
  makings(session.deviceKey, ...what).once({
    look: async () => (await listFinds(session)).items,
    send: make,
    find(now, before) {
      const find = now.find((one) => isIt(one) && !before.some(({ id }) => id === one.id));
      return find ? { ...find, topic: find.category } : null;
    },
  });

export const cloneOnce = (session: Session, findId: string, shelf: string): Promise<SingleFind> =>
  makeOnce(
    session,
    ["clone", findId, shelf],
    () => cloneFind(session, findId, shelf),
    ({ category }) => isSame(category, shelf),
  );

/** A shelf that was chosen for the find before, and is still on its way, counts no more. */
export async function moveOnce(
  session: Session,
  findId: string,
  shelf: string,
): Promise<SingleFind> {
  const { inTurn, forget } = findEdits(session, findId);
  const lookAtFind = async () => {
    const now = await getFind(session, findId);
    return isSame(textsOfFind(now).shelf, shelf) ? now : null;
  };
  const find = await inTurn(() => answerOrLook(() => moveFind(session, findId, shelf), lookAtFind));
  forget(["shelf"]);
  return find;
}

/** With what was typed on it. */
export async function deleteOnce(session: Session, findId: string): Promise<void> {
  await deleteFind(session, findId).catch((failure: unknown) => {
    // An earlier answer was lost, or somebody else was quicker.
    if (!isGone(failure)) throw failure;
  });
  findEdits(session, findId).forget();
}

/** Keeps or declines what a friend has sent. Without an answer, a share that waits no more is answered. */
export async function answerShareOnce(
  session: Session,
  shareId: string,
  answer: (session: Session, shareId: string) => Promise<void>,
): Promise<void> {
  await answerOrLook(
    () => answer(session, shareId),
    async () => {
      const waiting = await listFriendShares(session);
      return waiting.some(({ id }) => id === shareId) ? null : waiting;
    },
  );
}
