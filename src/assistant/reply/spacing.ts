import { oneSpaced } from "../../words/one-spaced";

const MARKS = ",;:·|-–—";

/** The text without the piece from `start` to `end`, nor the marks that only held that piece. */
export function withoutPiece(text: string, start: number, end: number): string {
  const before = text.slice(0, start).trimEnd();
  const after = text.slice(end);
  // Of "Monday, 6 pm, Hall B" one comma stays.
  const isParted = `${MARKS}(`.includes(before.slice(-1));
  const joined = `${before} ${isParted ? withoutLooseStart(after) : after}`
    .replace("( )", " ")
    .replace("( ", "(")
    .replace(/ \.$/, "");
  const closed = oneSpaced(joined).replace(/ (?=,|[;:.!?)](?: |$))/g, "");
  return withoutLooseEnd(withoutLooseStart(closed));
}

function withoutLooseStart(text: string): string {
  // A "-" before a digit is a minus.
  return text.replace(/^(?:[\s,;:·|–—]|-(?!\d))+/, "");
}

function withoutLooseEnd(text: string): string {
  // A pattern here would read a long run of marks once from each of them.
  let end = text.length;
  while (end > 0 && ` ${MARKS}`.includes(text.charAt(end - 1))) end -= 1;
  return text.slice(0, end);
}
