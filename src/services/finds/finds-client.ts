import { isRefusal, isShutOut } from "../http/api-error";
import { CREATOR_UPLOAD_TIMEOUT_MS } from "../http/fetch-with-timeout";
import { path, query } from "../http/path";
import {
  anyRecord,
  bareList,
  count,
  id,
  listOf,
  nothing,
  type PagedList,
  pageOf,
  recordReader,
  text,
  written,
} from "../http/record-reader";
import type { Session } from "../http/session";
import { allItems } from "../http/walk-pages";
import { askFinds } from "./ask-finds";
import { type Find, readFind, readSingleFind } from "./find";

const readShelf = recordReader({
  /** The shelf's name. */
  category: id,
  count,
  /** Saved within the last three days. */
  fresh_count: count,
  cover_image_url: text,
  cover_find_id: written(),
});
export type ShelfSummary = ReturnType<typeof readShelf>;

export interface FindsPage extends PagedList<Find> {
  shelves: ShelfSummary[];
}

function readFindsPage(sent: unknown): FindsPage {
  return { ...pageOf(readFind)(sent), shelves: listOf(readShelf)(anyRecord(sent).shelves) };
}

interface FindsFilter {
  category?: string;
  hashtag?: string;
  q?: string;
}

interface FindsPageFilter extends FindsFilter {
  before?: string | null;
  limit?: number;
}

export const findsQuery = ({ category, hashtag, q, before, limit = 0 }: FindsPageFilter) =>
  query({
    category,
    hashtag: hashtag?.trim().replace(/^#/, ""),
    q: q?.trim(),
    before,
    limit: limit > 0 ? String(limit) : "",
  });

/** A page of the library, newest first, with the summaries of all shelves. */
export const listFinds = (session: Session, filter: FindsPageFilter = {}) =>
  askFinds(session, "GET", path`/api/v1/finds${findsQuery(filter)}`, readFindsPage);

/** Of a library's pages when all of it is wanted. */
const LARGE_PAGE = 100;
/** A shelf may be as long as its user likes. */
const MOST_PAGES = 500;

/** `onPage` hears each page as it comes. */
export const listAllFinds = (
  session: Session,
  filter: FindsFilter = {},
  onPage: (page: FindsPage) => void = () => {},
) => {
  let limit: number | undefined = LARGE_PAGE;
  const list = (before: string | null) => listFinds(session, { ...filter, before, limit });
  return allItems(async (before) => {
    const page = await list(before).catch((failure) => {
      if (limit === undefined || !isRefusal(failure) || isShutOut(failure)) throw failure;
      // Not every server gives pages that large.
      limit = undefined;
      return list(before);
    });
    onPage(page);
    return page;
  }, MOST_PAGES);
};

export interface NewFind {
  url?: string;
  text?: string;
  source_app?: string;
  /** A picture as Base64 text. */
  image_b64?: string;
}

const findPath = (findId: string) => path`/api/v1/finds/${findId}`;

export const createFind = (session: Session, find: NewFind) =>
  askFinds(session, "POST", path`/api/v1/finds`, readSingleFind, {
    body: find,
    timeoutMs: find.image_b64 ? CREATOR_UPLOAD_TIMEOUT_MS : undefined,
  });

export const getFind = (session: Session, findId: string) =>
  askFinds(session, "GET", findPath(findId), readSingleFind);

export const updateFindNote = (session: Session, findId: string, note: string) =>
  askFinds(session, "PATCH", findPath(findId), readSingleFind, { body: { note } });

export const updateFindTags = (session: Session, findId: string, tags: string[]) =>
  askFinds(session, "PATCH", findPath(findId), readSingleFind, { body: { tags } });

export const deleteFind = (session: Session, findId: string) =>
  askFinds(session, "DELETE", findPath(findId), nothing);

/** Starts the analysis anew. */
export const enrichFind = (session: Session, findId: string) =>
  askFinds(session, "POST", path`${findPath(findId)}/enrich`, readSingleFind);

/** Copies somebody else's find into the user's library; gives the copy. */
export const keepFind = (session: Session, findId: string) =>
  askFinds(session, "POST", path`${findPath(findId)}/keep`, readSingleFind);

export const moveFind = (session: Session, findId: string, shelf: string) =>
  askFinds(session, "POST", path`${findPath(findId)}/move`, readSingleFind, { body: { shelf } });

/** Puts a copy on another shelf; gives the copy. */
export const cloneFind = (session: Session, findId: string, shelf: string) =>
  askFinds(session, "POST", path`${findPath(findId)}/clone`, readSingleFind, { body: { shelf } });

export const publishFind = (session: Session, findId: string) =>
  askFinds(session, "POST", path`${findPath(findId)}/publish`, readSingleFind);

export const unpublishFind = (session: Session, findId: string) =>
  askFinds(session, "POST", path`${findPath(findId)}/unpublish`, readSingleFind);

export const listRelatedFinds = (session: Session, findId: string) =>
  askFinds(session, "GET", path`${findPath(findId)}/related`, bareList(readSingleFind));
