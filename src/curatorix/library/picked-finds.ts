import type { Find } from "../../services/finds/find";

/** Finds chosen for a room, in the order in which they were chosen. */
export type PickedFinds = readonly Find[];

export const isPicked = (picked: PickedFinds, { id }: Find): boolean =>
  picked.some((other) => other.id === id);

export const areAllPicked = (picked: PickedFinds, listed: readonly Find[]): boolean =>
  listed.length > 0 && listed.every((find) => isPicked(picked, find));

const without = (picked: PickedFinds, finds: readonly Find[]) =>
  picked.filter((find) => !isPicked(finds, find));

export const togglePicked = (picked: PickedFinds, find: Find): PickedFinds =>
  isPicked(picked, find) ? without(picked, [find]) : [...picked, find];

/** Adds all that a shelf lists; when all of it is chosen already, takes it away again. */
export const toggleAllPicked = (picked: PickedFinds, listed: readonly Find[]): PickedFinds =>
  areAllPicked(picked, listed) ? without(picked, listed) : [...picked, ...without(listed, picked)];
