import { keptWords } from "./kept-words";
import { standsApart, wordsOf } from "./words-of";

/**
 * Puts together what two have made of one text: whatever either has added, taken away or changed. Where
 * both have changed the same words, both versions stay, theirs first: nobody's words are lost, and the
 * user can see what to mend.
 */
export function mergeTexts(base: string, ours: string, theirs: string): string {
  if (ours === theirs || theirs === base) return ours;
  if (ours === base) return theirs;
  const [old, mine, other] = [base, ours, theirs].map(wordsOf);
  const [inMine, inOther] = [mine, other].map((words) => keptWords(old, words));

  const merged: string[] = [];
  let [done, doneMine, doneOther] = [0, 0, 0];
  const upTo = (end: number, endMine: number, endOther: number) => {
    const before = old.slice(done, end);
    const [here, there] = [mine.slice(doneMine, endMine), other.slice(doneOther, endOther)];
    merged.push(mergeWords(before, here, there).join(""));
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
  const areSame = (...texts: string[][]) => {
    const [one, another] = texts.map((words) => words.map((word) => word.trim()).join(" "));
    return one === another;
  };
  if (areSame(other, old) || areSame(mine, other)) return mine;
  if (areSame(mine, old)) return other;
  const [first, ...rest] = mine;
  if (!first) return other;
  return [...other, standsApart(first) ? first : `\n${first}`, ...rest];
}
