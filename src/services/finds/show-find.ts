import { serverNow } from "../../platform/server-clock";
import type { PagedList } from "../http/record-reader";
import type { Session } from "../http/session";
import {
  changeAnswer,
  changeItems,
  keptAnswer,
  markLibraryChanged,
  readNow,
  removeItem,
  replaceItem,
  type ServerKey,
  showMade,
  writeNow,
} from "../server-data/changes";
import { serverData } from "../server-data/server-data";
import { type Find, readFind, type SingleFind } from "./find";
import { getFind } from "./finds-client";

/** Under which the find of a page is kept. */
export const findKey = ({ deviceKey }: Session, findId: string): ServerKey => [
  deviceKey,
  "find",
  findId,
];

/** All records of a find that this phone shows, in lists and on its own page. */
export function shownRecords(session: Session, findId: string): Find[] {
  const lists = serverData.getQueriesData<PagedList<Find> | null>({
    queryKey: [session.deviceKey, "library"],
  });
  const opened = keptAnswer<SingleFind>(findKey(session, findId));
  const listed = lists.flatMap(([, list]) => list?.items ?? []);
  return [...listed.filter(({ id }) => id === findId), ...(opened ? [readFind(opened)] : [])];
}

/** Asks for a find, and shows it on its own page and in every list that has it. */
export async function readFindNow(session: Session, findId: string): Promise<SingleFind> {
  const find = await readNow(findKey(session, findId), () => getFind(session, findId));
  showInLists(session, find);
  return find;
}

/** Changes a find, and shows it on its own page and in every list that has it. */
export async function changeFind(
  session: Session,
  findId: string,
  send: () => Promise<SingleFind>,
): Promise<SingleFind> {
  const find = await writeNow(findKey(session, findId), send);
  showInLists(session, find);
  return find;
}

/** Shows a find that has just been made, or is made anew. */
export function showFind(session: Session, find: SingleFind): void {
  showMade(findKey(session, find.id), find);
  showInLists(session, find);
}

/** Shows a find no more, after its deletion. */
export function showFindGone(session: Session, findId: string): void {
  serverData.removeQueries({ queryKey: findKey(session, findId), exact: true });
  removeItem([session.deviceKey, "library"], findId);
}

/** Shows at once that others see finds from now on, also where an answer still tells how it was before. */
export function showShared(
  { deviceKey }: Session,
  isShared: (find: Pick<Find, "id" | "category">) => boolean,
): void {
  const published_at = new Date(serverNow()).toISOString();
  const shared = <Shown extends Pick<Find, "id" | "category" | "published_at">>(find: Shown) =>
    find.published_at || !isShared(find) ? find : { ...find, published_at };
  changeAnswer<SingleFind>([deviceKey, "find"], shared);
  changeItems<Find>([deviceKey, "library"], (finds) => finds.map(shared));
}

/** What lists show of a find. */
const shownOf = ({ analysis, title, summary, category, published_at }: Find) =>
  JSON.stringify([analysis.status, title, summary, category, published_at]);

/** Puts a find in the place of the older record of it, in every list of the library that has one. */
export function showInLists({ deviceKey }: Session, find: SingleFind): void {
  const library: ServerKey = [deviceKey, "library"];
  const newer = readFind(find);
  const isOld = (other: Find) => other.id === newer.id && shownOf(other) !== shownOf(newer);
  const lists = serverData.getQueriesData<PagedList<Find>>({ queryKey: library });
  if (!lists.some(([, list]) => list?.items.some(isOld))) return;
  replaceItem(library, newer);
  // Its shelves may count otherwise now.
  markLibraryChanged(deviceKey);
}
