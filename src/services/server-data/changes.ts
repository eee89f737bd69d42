/** What is done to the server's answers from outside. */
import { hashKey, type QueryKey } from "@tanstack/react-query";
import { steadyNow } from "../../platform/steady-clock";
import { onWritten } from "../http/ask";
import { onSessionEnd } from "../http/ended-sessions";
import { isToldSince, LONGEST_LAG_MS, LONGEST_PAST_MS } from "../http/just-told";
import type { PagedList } from "../http/record-reader";
import { carryOver } from "./carry-over";
import { changedBy } from "./changed-by";
import { markOld } from "./mark-old";
import { forgetNews, tellLoads, withNews, withNewsSince } from "./news";
import { serverData } from "./server-data";

/**
 * Under which an answer is kept: the account, then the topic, then whatever tells it from the
 * topic's others. Nothing that one account has loaded shows for the next.
 */
export type ServerKey = readonly [deviceKey: string, topic: string, ...details: string[]];

/**
 * Answers under a topic are old: those on screen load at once, others when they show again. Calls that
 * write say so by themselves; this is for what others have done. What loads at once may still tell how things
 * were before, and is asked for once more.
 */
export function reloadLists(topic: ServerKey): void {
  markAllOld(topic);
  setTimeout(markAllOld, LONGEST_LAG_MS, topic);
}

const markAllOld = (topic: ServerKey): void =>
  serverData.getQueryCache().findAll({ queryKey: topic }).forEach(markOld);

onWritten(({ deviceKey, address, isAnswered }) => {
  for (const topic of changedBy(address)) {
    if (!isAnswered) forgetNews([deviceKey, topic]);
    reloadLists([deviceKey, topic]);
    // What the user has made is to show also where reads are far behind.
    setTimeout(markAllOld, LONGEST_PAST_MS, [deviceKey, topic]);
  }
});

/** Shows an answer that wasn't asked for. One that is known to be old stays so, until it is loaded anew. */
function setKept(queryKey: QueryKey, answer: unknown, updatedAt?: number): void {
  const query = serverData.getQueryCache().find({ queryKey });
  const isOld = query?.state.isInvalidated;
  serverData.setQueryData<unknown>(queryKey, answer, { updatedAt });
  if (isOld) query?.invalidate();
}

/** What is known of an answer; undefined before it has come. */
export const keptAnswer = <Answer>(queryKey: ServerKey): Answer | undefined =>
  serverData.getQueryData<Answer>(queryKey);

/** Puts more to an answer that is kept, and leaves it as old as it was. */
export function changeKept<Answer>(queryKey: QueryKey, change: (answer: Answer) => Answer): void {
  const { data, dataUpdatedAt } = serverData.getQueryState<Answer>(queryKey) ?? {};
  const changed = data === undefined ? data : change(data);
  if (changed !== data) setKept(queryKey, changed, dataUpdatedAt);
}

/**
 * Shows what has changed in all answers under a topic. Those that come in the next seconds may tell how things were
 * before: they are changed as well, so `change` must leave alone what has changed already.
 */
export function changeAnswer<Answer>(topic: ServerKey, change: (answer: Answer) => Answer): void {
  const kept = serverData.getQueryCache().findAll({ queryKey: topic });
  const before = new Map(kept.map(({ queryHash, state }) => [queryHash, state.data as Answer]));
  tellLoads<Answer>(
    topic,
    (told, asked, queryKey) => {
      const key = hashKey(queryKey);
      const then = before.get(key);
      // Most know of it by then, and may tell what others have done since.
      if (asked === "late") return then === undefined ? told : carryOver(told, then, change(then));
      if (then === undefined) before.set(key, told);
      return change(told);
    },
    () => markAllOld(topic),
  );
  for (const { queryKey } of kept) changeKept(queryKey, change);
}

/** Shows an answer that takes the place of what was asked for before. */
function showNow(queryKey: ServerKey, answer: unknown): void {
  setKept(queryKey, answer);
  const query = serverData.getQueryCache().find({ queryKey });
  if (query?.promise) markOld(query);
}

/** Asks beside all that is under way, and shows the answer. */
export async function readNow<Answer>(
  queryKey: ServerKey,
  ask: () => Promise<Answer>,
): Promise<Answer> {
  const answer = await withNews(queryKey, ask);
  showNow(queryKey, answer);
  return answer;
}

/**
 * Does what the server answers with all of a record, and shows that. What is told in the next seconds as it was
 * before doesn't undo it.
 */
export async function writeNow<Answer>(
  queryKey: ServerKey,
  send: () => Promise<Answer>,
): Promise<Answer> {
  const before = keptAnswer<Answer>(queryKey);
  const answer = await withNewsSince(queryKey, send);
  if (before !== undefined) {
    tellLoads<Answer>(
      queryKey,
      (told, asked) => (asked === "before" ? answer : carryOver(told, before, answer)),
      () => markAllOld(queryKey),
    );
  }
  showNow(queryKey, answer);
  return answer;
}

/** Shows a record that was just made: nothing older can be told of it. */
export const showMade = <Answer>(queryKey: ServerKey, made: Answer): void =>
  setKept(queryKey, made);

/** What is loaded of a list that others show; undefined before it has come. */
export const keptItems = <Item>(queryKey: ServerKey): readonly Item[] | undefined =>
  keptAnswer<{ items: readonly Item[] } | null>(queryKey)?.items;

/** Not every list counts what isn't loaded. */
type Listed<Item> = Pick<PagedList<Item>, "items"> & { total?: number };

/** Shows what the server has told of a topic's items, in every list of them. */
export const changeItems = <Item>(topic: ServerKey, change: (items: Item[]) => Item[]): void =>
  changeAnswer<Listed<Item> | null>(topic, (list) => {
    if (!list?.items) return list;
    const { total } = list;
    const items = change(list.items);
    if (total === undefined) return { ...list, items };
    return { ...list, items, total: total + items.length - list.items.length };
  });

/** Shows an item as the server has just told it, where it is listed. */
export const showItem = <Item extends { id: string }>(
  topic: ServerKey,
  id: string,
  read: (listed: Item) => Item,
): void =>
  changeItems<Item>(topic, (items) => items.map((item) => (item.id === id ? read(item) : item)));

/** Shows a new item before the others. */
export const addItem = <Item extends { id: string }>(topic: ServerKey, item: Item): void =>
  changeItems<Item>(topic, (items) =>
    items.some(({ id }) => id === item.id) ? items : [item, ...items],
  );

export const replaceItem = <Item extends { id: string }>(topic: ServerKey, item: Item): void =>
  showItem<Item>(topic, item.id, () => item);

/** Shows an item no more, unless the user joins or makes it anew. */
export function removeItem(topic: ServerKey, id: string): void {
  const goneAt = steadyNow();
  const isThere = (one: { id: string }) => one.id !== id || isToldSince(topic[0], id, goneAt);
  changeItems<{ id: string }>(topic, (items) => items.filter(isThere));
}

/** What the server reads of finds by itself has changed them. */
export const markLibraryChanged = (deviceKey: string): void => reloadLists([deviceKey, "library"]);

const ROOM_LISTS = ["rooms", "room chats"];

/** Something was done in a room that this phone hasn't done. */
export function markRoomsChanged(deviceKey: string): void {
  for (const topic of [...ROOM_LISTS, "notices"]) reloadLists([deviceKey, topic]);
}

/** Shows these fields of a room wherever the user's rooms are listed. */
export function showRoom(deviceKey: string, roomId: string, fields: object): void {
  for (const topic of ROOM_LISTS) {
    showItem([deviceKey, topic], roomId, (room) => ({ ...room, ...fields }));
  }
}

/** Nothing in the room is new to the user any more. */
export const markRoomSeen = (deviceKey: string, roomId: string): void =>
  showRoom(deviceKey, roomId, { unseen_count: 0 });

/** The user is in the room no more. */
export function markRoomLeft(deviceKey: string, roomId: string): void {
  for (const topic of ROOM_LISTS) removeItem([deviceKey, topic], roomId);
}

export function forgetAnswers(): void {
  forgetNews([]);
  serverData.clear();
}
onSessionEnd(forgetAnswers);
