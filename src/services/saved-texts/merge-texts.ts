/** The words of a text and the marks that end them, each with the blanks before it. */
const wordsOf = (text: string) =>
  text.match(/\s*(?:[.,;:!?]+(?=\s|$)|\S+?(?=[.,;:!?]*(?:\s|$)))/g) ?? [];

const isSame = (word: string, other: string) => word.trim() === other.trim();

/**
 * Puts together what two have made of one text: whatever either has added, taken away or changed. Where
 * both have changed the same words, both versions stay, theirs first: nobody's words are lost, and the
 * user can see what to mend.
 */
export function mergeTexts(base: string, ours: string, theirs: string): string {
  if (ours === theirs || theirs === base) return ours;
  if (ours === base) return theirs;
  const [old, mine, other] = [base, ours, theirs].map(wordsOf);
  const inMine = matches(old, mine);
  const inOther = matches(old, other);

  const merged: string[] = [];
  let [done, doneMine, doneOther] = [0, 0, 0];
  const upTo = (end: number, endMine: number, endOther: number) => {
    const before = old.slice(done, end);
    merged.push(
      ...mergeWords(before, mine.slice(doneMine, endMine), other.slice(doneOther, endOther)),
    );
  };
  for (const [at, word] of old.entries()) {
    const [atMine, atOther] = [inMine.get(at), inOther.get(at)];
    if (atMine === undefined || atOther === undefined) continue;
    upTo(at, atMine, atOther);
    // What was first on one side has something before it now.
    merged.push([mine[atMine], other[atOther]].find((one) => /^\s/.test(one)) ?? word);
    [done, doneMine, doneOther] = [at + 1, atMine + 1, atOther + 1];
  }
  upTo(old.length, mine.length, other.length);
  return merged.join("").trimStart();
}

/** What becomes of some words that aren't the same on both sides. */
function mergeWords(old: string[], mine: string[], other: string[]): string[] {
  const areSame = (words: string[], others: string[]) =>
    words.length === others.length && words.every((word, at) => isSame(word, others[at] ?? ""));
  if (areSame(other, old) || areSame(mine, other)) return mine;
  if (areSame(mine, old)) return other;
  const [first, ...rest] = mine;
  if (!first) return other;
  return [...other, /^[\s.,;:!?]/.test(first) ? first : `\n${first}`, ...rest];
}

/** Which words of a text are still there, and where: the longest row of them in both. */
function matches(old: string[], words: string[]): Map<number, number> {
  // How many can still be matched from a word of each on.
  const rest = Array.from({ length: old.length + 1 }, () => new Uint16Array(words.length + 1));
  for (let a = old.length - 1; a >= 0; a -= 1) {
    for (let b = words.length - 1; b >= 0; b -= 1) {
      rest[a][b] = isSame(old[a], words[b])
        ? rest[a + 1][b + 1] + 1
        : Math.max(rest[a + 1][b], rest[a][b + 1]);
    }
  }
  const found = new Map<number, number>();
  for (let a = 0, b = 0; a < old.length && b < words.length; ) {
    if (isSame(old[a], words[b])) found.set(a++, b++);
    else if (rest[a + 1][b] >= rest[a][b + 1]) a += 1;
    else b += 1;
  }
  return found;
}
