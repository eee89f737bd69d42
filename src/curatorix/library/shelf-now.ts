import { ifTold, newsBefore } from "../../services/answer-or-look";
import type { Find } from "../../services/finds/find";
import {
  type FindsPage,
  listAllFinds,
  listFinds,
  type ShelfSummary,
} from "../../services/finds/finds-client";
import { isSameShelf } from "../../services/finds/shelf-name";
import { ApiError } from "../../services/http/api-error";
import type { Session } from "../../services/http/session";
import { markLibraryChanged } from "../../services/server-data/changes";

type Shelves = readonly Pick<ShelfSummary, "category">[];

const isListed = (shelves: Shelves, shelf: string) =>
  shelves.some(({ category }) => isSameShelf(category, shelf));

/** What is said of a shelf that was renamed or deleted on another phone. */
export const shelfGone = () => new ApiError(404, "This shelf is no longer here.");

/** Fails when the server tells that a shelf has gone: what is put on it by its old name would make it again. */
export async function needShelf(session: Session, shelf: string): Promise<void> {
  const hasGone = await newsBefore(
    () => listFinds(session, { limit: 1 }),
    // Not every server sums up its shelves.
    ({ shelves }) => shelves.length > 0 && !isListed(shelves, shelf),
  );
  if (!hasGone) return;
  markLibraryChanged(session.deviceKey);
  throw shelfGone();
}

/** Fails with 404 once a shelf is deleted. A server that doesn't sum up its shelves tells by what is on them. */
export async function lookForShelf(session: Session, shelf: string): Promise<void> {
  const { shelves, items } = await listFinds(session, { category: shelf, limit: 1 });
  const isThere = shelves.length > 0 ? isListed(shelves, shelf) : items.length > 0;
  if (!isThere) throw shelfGone();
}

/**
 * The ids of all that is on a shelf by now; null when the server doesn't tell. On a long shelf `tell` hears sooner how
 * many they are.
 */
export async function savesOn(
  session: Session,
  shelf: string,
  tell: (count: number) => void = () => {},
): Promise<string[] | null> {
  const tellCount = ({ shelves }: FindsPage) => {
    const summary = shelves.find(({ category }) => category === shelf);
    if (summary) tell(summary.count);
  };
  const [finds] = await Promise.all([
    ifTold(listAllFinds(session, { category: shelf }, tellCount)),
    needShelf(session, shelf),
  ]);
  return finds?.map(({ id }) => id) ?? null;
}

/**
 * Whether a shelf that was opened has gone. One that is still shown as empty has ended with its last save, which
 * was moved or deleted here: it begins anew with the next.
 */
export const hasShelfGone = (
  shelf: string,
  { items, shelves }: { items: readonly Find[]; shelves: Shelves },
  shown: readonly Find[] | undefined,
): boolean =>
  items.length === 0 && shelves.length > 0 && !isListed(shelves, shelf) && shown?.length !== 0;
