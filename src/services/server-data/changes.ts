/**
 * What is done to the server's answers from outside. Those who do it don't bring the library that
 * keeps the answers into the app's start: it hears of changes once it runs, and before that there are
 * no answers to change.
 */
import type { Query, QueryClient } from "@tanstack/react-query";
import { createListeners } from "../../platform/store";
import { onSessionEnd } from "../http/ended-sessions";
import type { PagedList } from "../http/record-reader";
import { markOld, tellLoads, tellNews } from "./news";

export const changes = createListeners<(answers: QueryClient) => void>();

/** Lists that are asked for anew when something has changed elsewhere. */
type Topic =
  | "friend shares"
  | "home"
  | "library"
  | "notices"
  | "own persona"
  | "purse"
  | "room chats"
  | "rooms";

/**
 * Under which an answer is kept: the account, then the topic, then whatever tells it from the
 * topic's others. Nothing that one account has loaded shows for the next.
 */
export type ServerKey = readonly [deviceKey: string, topic: string, ...details: string[]];

/** Answers under these topics are old: those on screen load at once, others when they show again. */
const markChanged =
  (...topics: Topic[]) =>
  (deviceKey = ""): void =>
    changes.tell((answers) => {
      const isOld = ({ queryKey: [account, topic] }: Query) =>
        (deviceKey === "" || account === deviceKey) && topics.some((changed) => changed === topic);
      answers.getQueryCache().findAll({ predicate: isOld }).forEach(markOld);
    });

/** Finds or shelves have changed on the server: for this account, or for any. */
export const markLibraryChanged = markChanged("library", "home");

/** A room was made, joined or left, or has something new. */
export const markRoomsChanged = markChanged("library", "home", "rooms", "room chats", "notices");

/**
 * Somebody was asked to be a friend, became one or is one no longer. What friends have shared goes
 * with them.
 */
export const markFriendsChanged = markChanged("friend shares", "notices");

/** What home greets the user with has changed. */
export const markHomeChanged = markChanged("home");

/** Notices were read. */
export const markNoticesChanged = markChanged("notices");

/** The persona has changed on the server, behind the user's own page. */
export const markPersonaChanged = markChanged("home", "own persona");

/** Volts were raised on a fighter, or have come back. */
export const markPurseChanged = markChanged("purse");

/** Shows what has become known of an answer, also when that was asked for before and is yet to come. */
export const changeAnswer = <Answer>(
  queryKey: ServerKey,
  change: (answer: Answer) => Answer,
): void => changes.tell((answers) => tellNews(answers, queryKey, change));

/** Shows an answer as the server has told it for another reason; `told` is given what was known before. */
export const showAnswer = <Answer>(queryKey: ServerKey, told: (known?: Answer) => Answer): void =>
  changes.tell((answers) => {
    tellLoads(queryKey, told);
    answers.setQueryData(queryKey, told);
  });

/** Not every list counts what isn't loaded. */
type Listed<Item> = Pick<PagedList<Item>, "items"> & { total?: number };

/** Shows what the server has told of a topic's items, in every list of them. */
const showItems = <Item>(topic: ServerKey, change: (items: Item[]) => Item[]): void =>
  changeAnswer<Listed<Item> | null>(topic, (list) => {
    if (!list?.items) return list;
    const { total } = list;
    const items = change(list.items);
    if (total === undefined) return { ...list, items };
    return { ...list, items, total: total + items.length - list.items.length };
  });

/** Asks for a topic's lists anew: at once where they show. */
export const reloadLists = (topic: ServerKey): void =>
  changes.tell((answers) => answers.getQueryCache().findAll({ queryKey: topic }).forEach(markOld));

/** Shows what the server has just told of a topic's items, and asks for their lists anew. */
export function changeItems<Item extends { id: string }>(
  topic: ServerKey,
  change: (items: Item[]) => Item[],
): void {
  showItems(topic, change);
  reloadLists(topic);
}

/**
 * Shows an item as the server has just told it, where it is listed. For what is heard of again and
 * again: the lists aren't asked for each time.
 */
export const showItem = <Item extends { id: string }>(
  topic: ServerKey,
  id: string,
  read: (listed: Item) => Item,
): void =>
  showItems<Item>(topic, (items) => items.map((item) => (item.id === id ? read(item) : item)));

/** Shows a new item before the others. */
export const addItem = <Item extends { id: string }>(topic: ServerKey, item: Item): void =>
  changeItems<Item>(topic, (items) => [item, ...items.filter(({ id }) => id !== item.id)]);

export const replaceItem = <Item extends { id: string }>(topic: ServerKey, item: Item): void =>
  changeItems<Item>(topic, (items) => items.map((other) => (other.id === item.id ? item : other)));

export const removeItem = (topic: ServerKey, id: string): void =>
  changeItems(topic, (items) => items.filter((other) => other.id !== id));

/** Shows these fields of a room wherever the user's rooms are listed. */
function showRoom(deviceKey: string, roomId: string, fields: object): void {
  for (const topic of ROOM_LISTS) {
    showItem([deviceKey, topic], roomId, (room) => ({ ...room, ...fields }));
  }
}

const ROOM_LISTS = ["rooms", "room chats"];

/** Nothing in the room is new to the user any more. The rooms aren't asked for again for that. */
export const markRoomSeen = (deviceKey: string, roomId: string): void =>
  showRoom(deviceKey, roomId, { unseen_count: 0 });

/** The room has these fields now. */
export function markRoomEdited(deviceKey: string, roomId: string, fields: object): void {
  showRoom(deviceKey, roomId, fields);
  markRoomsChanged(deviceKey);
}

/** The user is in the room no more. */
export function markRoomLeft(deviceKey: string, roomId: string): void {
  for (const topic of ROOM_LISTS) removeItem([deviceKey, topic], roomId);
  markRoomsChanged(deviceKey);
}

export const forgetAnswers = (): void => changes.tell((answers) => answers.clear());
onSessionEnd(forgetAnswers);
