export interface Message {
  id: string;
  mine: boolean;
  body: string;
  save?: { id?: string; title: string };
}

/**
 * The message in which the user has said this text, or shown the find of this id, since `before`; both
 * lists begin with the newest. Those that were answered are others, though they may read the same.
 */
export function ownMessage(
  newest: readonly Message[],
  before: readonly Message[],
  said: string,
  answered: ReadonlySet<string>,
): Message | null {
  const known = new Set(before.map(({ id }) => id));
  const firstKnown = newest.findIndex(({ id }) => known.has(id));
  const fresh = firstKnown < 0 ? newest : newest.slice(0, firstKnown);
  const isIt = ({ id, mine, body, save }: Message) =>
    mine && !answered.has(id) && (save?.id ?? body.trim()) === said;
  return fresh.find(isIt) ?? null;
}
