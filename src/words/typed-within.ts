import { grouped } from "./grouped";
import { beginningOf, signsIn } from "./letters";

/**
 * What a field has room for of what was typed or pasted into it: of the new part, the whole letters that
 * fit. What stood there before stays, also when that was longer.
 */
export function typedWithin(mostSigns: number, before: string, typed: string): string {
  if (typed.length <= mostSigns) return typed;
  const tooMany = signsIn(typed) - Math.max(mostSigns, signsIn(before));
  if (tooMany <= 0) return typed;
  const [old, now] = [[...before], [...typed]];
  let start = 0;
  while (start < old.length && old[start] === now[start]) start += 1;
  let end = now.length;
  while (end > start && old.length - now.length + end > start) {
    if (old.at(end - now.length - 1) !== now[end - 1]) break;
    end -= 1;
  }
  const added = beginningOf(now.slice(start, end).join(""), end - start - tooMany);
  return [...now.slice(0, start), added, ...now.slice(end)].join("");
}

/**
 * What the user is told once a field is full: "" while it isn't, and as they shorten it. A phone cuts by itself what is
 * put in the place of a full text, and doesn't say so.
 */
export function toldWhenFull(
  mostSigns: number,
  before: string,
  typed: string,
  kept: string,
): string {
  const fits = `Only ${grouped(`${mostSigns}`)} letters fit`;
  if (kept !== typed) return `${fits}. The rest was left out.`;
  const isFull = kept.length >= mostSigns && signsIn(kept) >= mostSigns;
  return isFull && kept.length >= before.length ? fits : "";
}
