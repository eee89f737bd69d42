import { formQuery } from "../http/form-query";
import { recordOf } from "../http/json-record";
import { type PagedList, readList, readPagedList } from "../http/paged-list";
import { pathId } from "../http/path-id";
import { type Find, readFind, type SentFind } from "./find";
import { findsRequest } from "./finds-request";

export interface ShelfSummary {
  /** The shelf's name. */
  category: string;
  count: number;
  /** Saved within the last three days. */
  fresh_count: number;
  cover_image_url: string;
  cover_find_id: string;
}

export interface FindsPage extends PagedList<Find> {
  shelves: ShelfSummary[];
}

export interface FindsFilter {
  category?: string;
  hashtag?: string;
  q?: string;
}

export interface FindsPageFilter extends FindsFilter {
  before?: string | null;
  limit?: number;
}

export function findsQuery({ category, hashtag, q, before, limit = 0 }: FindsPageFilter): string {
  return formQuery({
    category,
    hashtag: hashtag?.trim().replace(/^#/, ""),
    q: q?.trim(),
    before,
    limit: limit > 0 ? String(limit) : "",
  });
}

/** A page of the library, newest first, with the summaries of all shelves. */
export async function listFinds(
  baseUrl: string,
  deviceKey: string,
  filter: FindsPageFilter = {},
): Promise<FindsPage> {
  const answer = recordOf(await findsRequest(baseUrl, deviceKey, "GET", findsQuery(filter)));
  const { items, next_cursor } = readPagedList(answer);
  return {
    items: items.map(readFind),
    next_cursor,
    total: typeof answer.total === "number" ? answer.total : items.length,
    shelves: Array.isArray(answer.shelves) ? answer.shelves : [],
  };
}

/** Ends a walk through a server that always offers another page. */
const MOST_PAGES = 40;

export async function listAllFinds(
  baseUrl: string,
  deviceKey: string,
  filter: FindsFilter = {},
): Promise<Find[]> {
  const finds: Find[] = [];
  let before: string | null = null;
  for (let pages = 0; pages < MOST_PAGES; pages += 1) {
    const page: FindsPage = await listFinds(baseUrl, deviceKey, { ...filter, before });
    finds.push(...page.items);
    before = page.next_cursor;
    if (!before || page.items.length === 0) break;
  }
  return finds;
}

export interface NewFind {
  url?: string;
  text?: string;
  source_app?: string;
  /** A picture as Base64 text. */
  image_b64?: string;
}

export const createFind = (baseUrl: string, deviceKey: string, find: NewFind) =>
  findsRequest<SentFind>(baseUrl, deviceKey, "POST", "", find);

export const getFind = async (baseUrl: string, deviceKey: string, findId: string) =>
  findsRequest<SentFind>(baseUrl, deviceKey, "GET", `/${pathId(findId)}`);

export const updateFindNote = async (
  baseUrl: string,
  deviceKey: string,
  findId: string,
  note: string,
) => findsRequest<SentFind>(baseUrl, deviceKey, "PATCH", `/${pathId(findId)}`, { note });

export const updateFindTags = async (
  baseUrl: string,
  deviceKey: string,
  findId: string,
  tags: string[],
) => findsRequest<SentFind>(baseUrl, deviceKey, "PATCH", `/${pathId(findId)}`, { tags });

export const deleteFind = async (baseUrl: string, deviceKey: string, findId: string) =>
  findsRequest<unknown>(baseUrl, deviceKey, "DELETE", `/${pathId(findId)}`);

/** Starts the analysis anew. */
export const enrichFind = async (baseUrl: string, deviceKey: string, findId: string) =>
  findsRequest<SentFind>(baseUrl, deviceKey, "POST", `/${pathId(findId)}/enrich`);

/** Copies somebody else's find into the user's library; gives the copy. */
export const keepFind = async (baseUrl: string, deviceKey: string, findId: string) =>
  findsRequest<SentFind>(baseUrl, deviceKey, "POST", `/${pathId(findId)}/keep`);

export const moveFind = async (baseUrl: string, deviceKey: string, findId: string, shelf: string) =>
  findsRequest<SentFind>(baseUrl, deviceKey, "POST", `/${pathId(findId)}/move`, { shelf });

/** Puts a copy on another shelf; gives the copy. */
export const cloneFind = async (
  baseUrl: string,
  deviceKey: string,
  findId: string,
  shelf: string,
) => findsRequest<SentFind>(baseUrl, deviceKey, "POST", `/${pathId(findId)}/clone`, { shelf });

export const publishFind = async (baseUrl: string, deviceKey: string, findId: string) =>
  findsRequest<SentFind>(baseUrl, deviceKey, "POST", `/${pathId(findId)}/publish`);

export const unpublishFind = async (baseUrl: string, deviceKey: string, findId: string) =>
  findsRequest<SentFind>(baseUrl, deviceKey, "POST", `/${pathId(findId)}/unpublish`);

export const listRelatedFinds = async (baseUrl: string, deviceKey: string, findId: string) =>
  readList<SentFind>(await findsRequest(baseUrl, deviceKey, "GET", `/${pathId(findId)}/related`));
