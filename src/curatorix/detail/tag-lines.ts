import type { SingleFind } from "../../services/finds/find";

/** A tag as its chip shows it. */
export const tagName = (tag: string): string => tag.replace(/^#/, "");

/** "Slow mornings" is "#slowmornings" as a hashtag. */
const folded = (tag: string): string => tag.replace(/[#\s]/g, "").toLowerCase();

const isIn = (tags: readonly string[], tag: string): boolean =>
  tags.some((other) => folded(other) === folded(tag));

/** A find's own tags, then the hashtags that say something new. */
export function tagLines(
  { tags, subtags }: Pick<SingleFind, "tags" | "subtags">,
  hashtags: readonly string[],
): string[] {
  const own = [...tags, ...subtags].map((tag) => tag.trim()).filter(Boolean);
  const lines: string[] = [];
  for (const tag of [...own, ...hashtags.map((text) => `#${tagName(text)}`)]) {
    if (!isIn(lines, tag)) lines.push(tag);
  }
  return lines;
}
