import { CHAT_PAGE_SIZE } from "../chat-window";
import type { ChatLine, ChatPart } from "../clients/chat-lines";

/** The line by which the user has said this since the newest of those that were there before. */
export function ownLine(
  lines: readonly ChatLine[],
  before: readonly ChatLine[],
  words: string,
  youId: string | undefined,
): ChatLine | null {
  const newestId = before.at(-1)?.id ?? 0;
  const isOwn = ({ id, user_id, text }: ChatLine) =>
    id > newestId && user_id === youId && text.trim() === words;
  return lines.find(isOwn) ?? null;
}

/** A line that isn't among so many pages was never said. */
const MOST_PAGES = 5;

/** What was said after the newest of these lines; without any, the newest page. */
export async function linesSince(
  list: (part: ChatPart) => Promise<readonly ChatLine[]>,
  before: readonly ChatLine[] = [],
): Promise<readonly ChatLine[]> {
  const lines: ChatLine[] = [];
  let after = before.at(-1)?.id ?? 0;
  for (let pages = 0; pages < MOST_PAGES; pages++) {
    const page = await list({ after });
    lines.push(...page);
    after = page.at(-1)?.id ?? 0;
    if (page.length < CHAT_PAGE_SIZE) break;
  }
  return lines;
}
