/** Other signs in place of some of a text. */
interface Edit {
  start: number;
  end: number;
  text: string;
}

/** The smallest edit that leads from one text to another. */
function editOf(before: string, after: string): Edit {
  const shorter = Math.min(before.length, after.length);
  let start = 0;
  while (start < shorter && before[start] === after[start]) start += 1;
  let same = 0;
  while (same < shorter - start && before.at(-1 - same) === after.at(-1 - same)) same += 1;
  const end = before.length - same;
  return { start, end, text: after.slice(start, after.length - same) };
}

const sizeOf = ({ start, end, text }: Edit) => end - start + text.length;

/**
 * What stands in a field after its user has typed, while the app gave it other texts. It may have held any of them by
 * then, the newest last: nobody types much at once, so what was typed tells which.
 */
export function withLateLetters(held: readonly string[], typed: string): string {
  const newest = held[held.length - 1];
  let own = editOf(newest, typed);
  let before = newest;
  for (const text of held) {
    const edit = editOf(text, typed);
    if (sizeOf(edit) < sizeOf(own)) [own, before] = [edit, text];
  }
  if (before === newest) return typed;

  const given = editOf(before, newest);
  const [first, second] = own.start >= given.end ? [given, own] : [own, given];
  // What was changed is no longer there.
  if (first.end > second.start) return newest;
  const between = before.slice(first.end, second.start);
  return (
    before.slice(0, first.start) + first.text + between + second.text + before.slice(second.end)
  );
}
