const isSame = (one: unknown, other: unknown) => JSON.stringify(one) === JSON.stringify(other);

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === "object" && value !== null && !Array.isArray(value);

const idOf = (item: unknown) => (isRecord(item) ? item.id : undefined);

/**
 * What the server tells around the time of a change, with that change: what it tells as it was `before` is as it came
 * to be `after`, and all else is news. A list that isn't told as it was has its own items, each with its change.
 */
export function carryOver<Value>(told: Value, before: unknown, after: unknown): Value;
export function carryOver(told: unknown, before: unknown, after: unknown): unknown {
  if (isSame(before, after)) return told;
  if (isSame(told, before)) return after;
  if (isRecord(told) && isRecord(before) && isRecord(after)) {
    const names = Object.keys({ ...told, ...before, ...after });
    const carried = names.map((name) => [name, carryOver(told[name], before[name], after[name])]);
    return Object.fromEntries(carried);
  }
  if (Array.isArray(told) && Array.isArray(before) && Array.isArray(after)) {
    return told.map((item) => {
      const isIt = (other: unknown) => idOf(item) !== undefined && idOf(other) === idOf(item);
      const then = before.find(isIt);
      return then ? carryOver(item, then, after.find(isIt) ?? then) : item;
    });
  }
  return told;
}
