/**
 * What is done to the server's answers from outside. Those who do it don't bring the library that
 * keeps the answers into the app's start: it hears of changes once it runs, and before that there are
 * no answers to change.
 */
import type { QueryClient } from "@tanstack/react-query";
import { createListeners } from "../../platform/store";
import { onWritten } from "../http/ask";
import { onSessionEnd } from "../http/ended-sessions";
import type { PagedList } from "../http/record-reader";
import { changedBy } from "./changed-by";
import { markOld, setKept, tellLoads, tellNews } from "./news";

export const changes = createListeners<(answers: QueryClient) => void>();

/**
 * Under which an answer is kept: the account, then the topic, then whatever tells it from the
 * topic's others. Nothing that one account has loaded shows for the next.
 */
export type ServerKey = readonly [deviceKey: string, topic: string, ...details: string[]];

/**
 * Answers under a topic are old: those on screen load at once, others when they show again. Calls that
 * write say so by themselves; this is for what others have done.
 */
export const reloadLists = (topic: ServerKey): void =>
  changes.tell((answers) => answers.getQueryCache().findAll({ queryKey: topic }).forEach(markOld));

onWritten(({ deviceKey, address }) => {
  for (const topic of changedBy(address)) reloadLists([deviceKey, topic]);
});

/** Shows what has become known of an answer, also when that was asked for before and is yet to come. */
export const changeAnswer = <Answer>(
  queryKey: ServerKey,
  change: (answer: Answer) => Answer,
): void => changes.tell((answers) => tellNews(answers, queryKey, change));

/** Shows an answer as the server has told it for another reason; `told` is given what was known before. */
export const showAnswer = <Answer>(queryKey: ServerKey, told: (known?: Answer) => Answer): void =>
  changes.tell((answers) => {
    tellLoads(queryKey, told);
    setKept(answers, queryKey, told(answers.getQueryData<Answer>(queryKey)));
  });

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
  changeItems<Item>(topic, (items) => [item, ...items.filter(({ id }) => id !== item.id)]);

export const replaceItem = <Item extends { id: string }>(topic: ServerKey, item: Item): void =>
  showItem<Item>(topic, item.id, () => item);

export const removeItem = (topic: ServerKey, id: string): void =>
  changeItems<{ id: string }>(topic, (items) => items.filter((other) => other.id !== id));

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

export const forgetAnswers = (): void => changes.tell((answers) => answers.clear());
onSessionEnd(forgetAnswers);
