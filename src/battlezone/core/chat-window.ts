import type { ChatLine } from "./clients/chat-lines";

/** How many lines the server sends at a time. */
export const CHAT_PAGE_SIZE = 30;

/** The lines of a live chat that are loaded; it grows at both ends. */
export interface ChatWindow {
  /** The oldest first. */
  lines: readonly ChatLine[];
  /** The highest id seen so far. */
  after: number;
  /** There may be older ones. */
  older: boolean;
  opened: boolean;
}

export const EMPTY_CHAT: ChatWindow = { lines: [], after: 0, older: false, opened: false };

const isFullPage = (lines: readonly ChatLine[]) => lines.length >= CHAT_PAGE_SIZE;

export function applyNewer(chat: ChatWindow, lines: readonly ChatLine[]): ChatWindow {
  const [first] = lines;
  if (!first) return chat;
  // What the user has said before the chat could be read comes with it, or with the older lines: what was
  // said in between could else never be read.
  const held = chat.opened ? chat.lines : chat.lines.filter(({ id }) => id > first.id);
  return {
    lines: mergeById(held, lines),
    after: Math.max(chat.after, ...lines.map(({ id }) => id)),
    older: chat.opened ? chat.older : isFullPage(lines),
    opened: true,
  };
}

export const applyOlder = (chat: ChatWindow, lines: readonly ChatLine[]): ChatWindow => ({
  ...chat,
  lines: mergeById(chat.lines, lines),
  older: isFullPage(lines),
});

/** With a line that the user has said. One from before those that are loaded comes with the older ones. */
export const applySaid = (chat: ChatWindow, line: ChatLine): ChatWindow =>
  chat.opened && line.id < (chat.lines[0]?.id ?? 0)
    ? chat
    : { ...chat, lines: mergeById(chat.lines, [line]) };

/** A chat that nobody reads back in keeps no more than this. */
const MOST_KEPT = 120;

/** Lets go of the oldest lines of a long chat; the server has them still. */
export const withoutOldest = (chat: ChatWindow): ChatWindow =>
  chat.lines.length > MOST_KEPT
    ? { ...chat, lines: chat.lines.slice(-MOST_KEPT / 2), older: true }
    : chat;

/** Both lists in the order of their ids; the incoming ones are newer copies. */
export function mergeById<Item extends { id: number }>(
  held: readonly Item[],
  incoming: readonly Item[],
): readonly Item[] {
  if (incoming.length === 0) return held;
  const newestId = held.at(-1)?.id ?? 0;
  // Nearly always: then a long list needn't be sorted.
  if (incoming.every(({ id }, place) => id > (incoming[place - 1]?.id ?? newestId))) {
    return [...held, ...incoming];
  }
  const byId = new Map([...held, ...incoming].map((item) => [item.id, item]));
  return [...byId.values()].sort((one, other) => one.id - other.id);
}
