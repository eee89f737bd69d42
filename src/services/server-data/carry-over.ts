const isSame = (one: unknown, other: unknown) => JSON.stringify(one) === JSON.stringify(other);

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === "object" && value !== null && !Array.isArray(value);

const idOf = (item: unknown) => (isRecord(item) ? (item.id ?? item.user_id) : undefined);

const byId = (items: readonly unknown[]) =>
  new Map(items.filter((item) => idOf(item) !== undefined).map((item) => [idOf(item), item]));

/**
 * What the server tells around the time of a change, with that change: what it tells as it was `before` is as it came
 * to be `after`, and all else is news. A list that isn't told as it was has its own items, each with its change, without
 * those that went with the change, and with those that came.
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
    const [then, now] = [byId(before), byId(after)];
    const items = told.flatMap((item) => {
      const id = idOf(item);
      if (!then.has(id)) return [item];
      return now.has(id) ? [carryOver(item, then.get(id), now.get(id))] : [];
    });
    const listed = byId(items);
    for (const [place, item] of after.entries()) {
      const id = idOf(item);
      if (id === undefined || then.has(id) || listed.has(id)) continue;
      // Behind the one that it follows, which may lie on another page.
      const follows =
        place === 0 ? -1 : items.findIndex((one) => idOf(one) === idOf(after[place - 1]));
      if (place === 0 || follows >= 0) items.splice(follows + 1, 0, item);
    }
    return items;
  }
  return told;
}
