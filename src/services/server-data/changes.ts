/** What is done to the server's answers from outside. */
import type { QueryKey } from "@tanstack/react-query";
import { onWritten } from "../http/ask";
import { onSessionEnd } from "../http/ended-sessions";
import { LONGEST_LAG_MS } from "../http/just-told";
import type { PagedList } from "../http/record-reader";
import { changedBy } from "./changed-by";
import { markOld, tellLateLoads, tellLoads } from "./news";
import { createPast } from "./past";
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

onWritten(({ deviceKey, address }) => {
  for (const topic of changedBy(address)) reloadLists([deviceKey, topic]);
});

/** Answers as they were before something was changed, with their questions. */
const past = createPast();

/** An answer as it is loaded, unless it only tells again how things were before. */
export function newestOf<Answer>(queryKey: QueryKey, loaded: Answer): Answer {
  const known = serverData.getQueryData<Answer>(queryKey);
  return known !== undefined && past.has([queryKey, loaded]) ? known : loaded;
}

/** Shows an answer that wasn't asked for. One that is known to be old stays so, until it is loaded anew. */
function setKept(queryKey: QueryKey, answer: unknown, updatedAt?: number): void {
  const query = serverData.getQueryCache().find({ queryKey });
  const isOld = query?.state.isInvalidated;
  serverData.setQueryData<unknown>(queryKey, answer, { updatedAt });
  if (isOld) query?.invalidate();
}

/** Changes an answer that is kept, and leaves it as old as it was. */
export function changeKept<Answer>(queryKey: QueryKey, change: (answer: Answer) => Answer): void {
  const { data, dataUpdatedAt } = serverData.getQueryState<Answer>(queryKey) ?? {};
  const changed = data === undefined ? data : change(data);
  if (changed !== data) setKept(queryKey, changed, dataUpdatedAt);
}

/**
 * Shows what has changed in an answer, also when that was asked for before and is yet to come. A load in the next
 * seconds that tells how it was before doesn't undo it.
 */
export function changeAnswer<Answer>(
  topic: ServerKey,
  change: (answer: Answer) => Answer,
  tell = tellLoads,
): void {
  tell(topic, change);
  for (const { queryKey, state } of serverData.getQueryCache().findAll({ queryKey: topic })) {
    past.add([queryKey, state.data]);
    changeKept(queryKey, change);
  }
}

/** Shows an answer as the server has told it for another reason; `told` is given what was known before. */
export function showAnswer<Answer>(queryKey: ServerKey, told: (known?: Answer) => Answer): void {
  tellLoads(queryKey, told);
  setKept(queryKey, told(serverData.getQueryData<Answer>(queryKey)));
}

/** Shows all of an answer as something that the user has changed has left it, also where none was known. */
export function showChanged<Answer>(queryKey: ServerKey, answer: Answer): void {
  changeAnswer(queryKey, () => answer);
  showAnswer(queryKey, () => answer);
}

/** What is loaded of a list that others show; undefined before it has come. */
export const keptItems = <Item>(queryKey: ServerKey): readonly Item[] | undefined =>
  serverData.getQueryData<{ items: readonly Item[] } | null>(queryKey)?.items;

/** Not every list counts what isn't loaded. */
type Listed<Item> = Pick<PagedList<Item>, "items"> & { total?: number };

/** Shows what the server has told of a topic's items, in every list of them. */
export const changeItems = <Item>(
  topic: ServerKey,
  change: (items: Item[]) => Item[],
  tell = tellLoads,
): void =>
  changeAnswer<Listed<Item> | null>(
    topic,
    (list) => {
      if (!list?.items) return list;
      const { total } = list;
      const items = change(list.items);
      if (total === undefined) return { ...list, items };
      return { ...list, items, total: total + items.length - list.items.length };
    },
    tell,
  );

/** Shows an item as the server has just told it, where it is listed. */
export const showItem = <Item extends { id: string }>(
  topic: ServerKey,
  id: string,
  read: (listed: Item) => Item,
): void =>
  changeItems<Item>(topic, (items) => items.map((item) => (item.id === id ? read(item) : item)));

/** Shows a new item before the others. */
export const addItem = <Item extends { id: string }>(topic: ServerKey, item: Item): void =>
  changeItems<Item>(topic, (items) => [item, ...items.filter(({ id }) => id !== item.id)]);

export const replaceItem = <Item extends { id: string }>(topic: ServerKey, item: Item): void =>
  showItem<Item>(topic, item.id, () => item);

/** Shows an item no more. It doesn't come back for a moment when an answer tells how things were before. */
export const removeItem = (topic: ServerKey, id: string): void =>
  changeItems<{ id: string }>(
    topic,
    (items) => items.filter((one) => one.id !== id),
    tellLateLoads,
  );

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

export const forgetAnswers = (): void => serverData.clear();
onSessionEnd(forgetAnswers);
