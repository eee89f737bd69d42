import { type Find, readFind, type SingleFind } from "../services/finds/find";
import type { PagedList } from "../services/http/record-reader";
import { replaceItem, type ServerKey } from "../services/server-data/changes";
import { serverData } from "../services/server-data/server-data";

/** What lists show of a find. */
const shownOf = ({ analysis, title, summary, category, note, published_at }: Find) =>
  JSON.stringify([analysis.status, title, summary, category, note, published_at]);

/** Puts a find in the place of the older record of it, in every list of the library that has one. */
export function showInLists(deviceKey: string, find: SingleFind): void {
  const library: ServerKey = [deviceKey, "library"];
  const newer = readFind(find);
  const lists = serverData.getQueriesData<PagedList<Find>>({ queryKey: library });
  const isOld = (other: Find) => other.id === newer.id && shownOf(other) !== shownOf(newer);
  if (lists.some(([, list]) => list?.items.some(isOld))) replaceItem(library, newer);
}
