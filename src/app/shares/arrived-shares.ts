import type { Find } from "../../services/finds/find";
import type { NewFind } from "../../services/finds/finds-client";

type Words = Pick<Find, "text" | "source_app">;

const wordsOf = ({ text, source_app }: Words) => JSON.stringify([text, source_app]);

/**
 * Which shares have become finds although no answer has told so, and what else was found of their words: it is of none
 * that waits.
 *
 * @param finds those that were made since the first of the shares was sent, and of no other share
 */
export function arrivedShares<Share extends { wanted: Required<NewFind> }>(
  shares: Share[],
  finds: Find[],
): { arrived: Map<Share, Find>; others: Find[] } {
  const arrived = new Map<Share, Find>();
  const others: Find[] = [];
  for (const words of new Set(shares.map(({ wanted }) => wordsOf(wanted)))) {
    const alike = shares.filter(({ wanted }) => wordsOf(wanted) === words);
    const made = finds.filter((find) => wordsOf(find) === words);
    // Nothing tells one picture from another, and twice is better than never.
    const isUnclear = made.length < alike.length && alike.some(({ wanted }) => wanted.image_b64);
    for (const [at, find] of made.entries()) {
      const share = isUnclear ? undefined : alike[at];
      if (share) arrived.set(share, find);
      else others.push(find);
    }
  }
  return { arrived, others };
}
