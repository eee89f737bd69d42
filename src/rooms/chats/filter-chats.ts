import { isFoundBy } from "../../words/is-found-by";
import type { LiveChatRow } from "./list-chats";

const FITS = {
  all: () => true,
  notes: ({ line, description }: LiveChatRow) => Boolean(line || description),
  updates: ({ unseen_count }: LiveChatRow) => unseen_count > 0,
};

export type ChatFilter = keyof typeof FITS;

/** Those that fit the filter and hold the words, in the order in which they came. */
export function filterChats(
  chats: readonly LiveChatRow[],
  filter: ChatFilter,
  search: string,
): LiveChatRow[] {
  return chats
    .filter(FITS[filter])
    .filter(({ name, description, line }) => isFoundBy(search, name, description, line));
}
