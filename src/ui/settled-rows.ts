import { useLayoutEffect, useRef, useSyncExternalStore } from "react";
import { isSameList } from "../platform/is-same-list";
import { createListeners } from "../platform/store";
import { useOnScreen } from "./on-screen";

/** What is to be read in rows that the user is done with; "" as long as that is under way. */
const endings = new WeakMap<object, string>();

const endingsChanged = createListeners<void>();

export function useEnding(row: object): string {
  const read = () => endings.get(row) ?? "";
  return useSyncExternalStore(endingsChanged.subscribe, read, read);
}

/** Ends the row once the job tells that it is done. */
export async function endRow(row: object, ending: string, job: Promise<boolean>): Promise<void> {
  // Another button of the row is at it.
  if (endings.has(row)) return;
  endings.set(row, "");
  const isDone = await job;
  // A list that has closed meanwhile begins anew.
  if (isDone && endings.has(row)) endings.set(row, ending);
  else endings.delete(row);
  endingsChanged.tell();
}

/**
 * The rows as they are now, but for those that stay as they were before: each behind the one that it stood behind if
 * it is listed no more.
 */
export function withStaying<Key extends string, Row extends Record<Key, string>>(
  before: readonly Row[],
  now: readonly Row[],
  key: Key,
  stays: (row: Row) => boolean,
): readonly Row[] {
  const staying = new Map(before.filter(stays).map((row) => [row[key], row]));
  if (staying.size === 0) return now;
  const rows = now.map((row) => staying.get(row[key]) ?? row);
  let place = 0;
  for (const row of before) {
    const at = rows.findIndex((other) => other[key] === row[key]);
    if (at >= 0) place = at + 1;
    else if (staying.has(row[key])) rows.splice(place++, 0, row);
  }
  return rows;
}

/**
 * The rows of a list that people work down, known by their `key`. Where a `RowButton` has taken one off the list, it
 * stays in its place until the list closes, and says so. `PagedScroll` asks this for all lists.
 */
export function useSettledRows<Key extends string, Row extends Record<Key, string>>(
  now: readonly Row[],
  key: Key,
): readonly Row[] {
  const isOnScreen = useOnScreen();
  const shown = useRef<readonly Row[]>([]);
  const rows = isOnScreen ? withStaying(shown.current, now, key, (row) => endings.has(row)) : now;
  const steady = isSameList(rows, shown.current) ? shown.current : rows;
  useLayoutEffect(() => {
    shown.current = steady;
  }, [steady]);
  useLayoutEffect(() => {
    if (!isOnScreen) return;
    return () => {
      // Other lists show them as well: who was invited to one room can be invited to another.
      for (const row of shown.current) endings.delete(row);
    };
  }, [isOnScreen]);
  return steady;
}
