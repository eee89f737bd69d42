/** The text on one line, with single spaces. */
export function oneSpaced(text: string): string {
  return text.replace(/\s+/g, " ").trim();
}

/** The text without the piece from `start` to `end`, nor the marks that only held that piece. */
export function withoutPiece(text: string, start: number, end: number): string {
  const joined = `${text.slice(0, start)} ${text.slice(end)}`
    .replace("( )", " ")
    .replace(/ \.$/, "");
  return withoutLooseEnds(oneSpaced(joined).replaceAll(" ,", ","));
}

function withoutLooseEnds(text: string): string {
  // A "-" before a digit is a minus.
  const start = text.replace(/^(?:[ ,;:·|–—]|-(?!\d))+/, "");
  // A pattern here would read a long run of marks once from each of them.
  let end = start.length;
  while (end > 0 && " ,;:·|-–—".includes(start.charAt(end - 1))) end -= 1;
  return start.slice(0, end);
}
