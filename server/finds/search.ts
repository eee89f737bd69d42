import { plainWords } from "../plain-words";
import type { Find } from "./find";

interface FindFilter {
  category?: string;
  hashtag?: string;
  q?: string;
}

/** The finds that pass everything that is asked for, in their order. */
export function searchFinds(finds: Find[], { category, hashtag = "", q = "" }: FindFilter): Find[] {
  const tag = asHashtag(hashtag);
  const words = plainWords(q);
  return finds.filter(
    (find) =>
      (!category || find.category === category) &&
      (!tag || find.tags.some((entry) => asHashtag(entry) === tag)) &&
      (!words || wordsOf(find).includes(words)),
  );
}

/** Tags may have blanks, the hashtags made from them have none. */
function asHashtag(tag: string): string {
  return tag.replace(/[#\s]/g, "").toLowerCase();
}

function wordsOf({ title, summary, text, note, url, category, tags }: Find): string {
  return [title, summary, text, note, url, category, ...tags].map(plainWords).join("\n");
}
