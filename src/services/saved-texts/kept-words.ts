/** Words that follow each other in both texts. */
interface Run {
  at: number;
  there: number;
  length: number;
  before?: Run;
}

/** What two texts have between their common ends is written anew when it differs in more words than this. */
const MOST_CHANGES = 1000;

/** Which words of a text are still there in another one, and where. Blanks around them don't count. */
export function keptWords(before: readonly string[], after: readonly string[]) {
  const [old, words] = [before, after].map((text) => text.map((word) => word.trim()));
  const shorter = Math.min(old.length, words.length);
  let start = 0;
  while (start < shorter && old[start] === words[start]) start += 1;
  let end = 0;
  while (end < shorter - start && old.at(-1 - end) === words.at(-1 - end)) end += 1;

  const kept = new Map<number, number>();
  const keep = (at: number, there: number, length: number) => {
    for (let step = 0; step < length; step += 1) kept.set(at + step, there + step);
  };
  keep(0, 0, start);
  keep(old.length - end, words.length - end, end);
  const rest = (text: readonly string[]) => text.slice(start, text.length - end);
  for (let run = longestRow(rest(old), rest(words)); run; run = run.before) {
    keep(start + run.at, start + run.there, run.length);
  }
  return kept;
}

/**
 * The longest row of words that both texts have; its last run knows those before it. It is found by
 * allowing one word more to be taken away or added at each step, and following each way as far as the
 * texts agree. Of ways that are equally far `ahead` in the old text only the furthest can win.
 */
function longestRow(old: readonly string[], words: readonly string[]): Run | undefined {
  let ways = new Map<number, { at: number; row?: Run }>([[1, { at: 0 }]]);
  for (let changes = 0; changes <= MOST_CHANGES; changes += 1) {
    const longer: typeof ways = new Map();
    for (let ahead = -changes; ahead <= changes; ahead += 2) {
      const [taken, added] = [ways.get(ahead - 1), ways.get(ahead + 1)];
      const isAdded = added && (!taken || taken.at < added.at);
      const { at, row } = isAdded ? added : { at: (taken?.at ?? 0) + 1, row: taken?.row };
      const there = at - ahead;
      let length = 0;
      while (at + length < old.length && old[at + length] === words[there + length]) length += 1;
      const way = { at: at + length, row: length ? { at, there, length, before: row } : row };
      if (way.at >= old.length && there + length >= words.length) return way.row;
      longer.set(ahead, way);
    }
    ways = longer;
  }
  return undefined;
}
