import { useLayoutEffect, useRef } from "react";
import { useOnScreen } from "./on-screen";

/** What is to be read in rows that the user is done with; "" as long as that is under way. */
const endings = new WeakMap<object, string>();

export const endingOf = (row: object): string => endings.get(row) ?? "";

let pressed: { row: object; ending: string } | undefined;

/** What the press begins ends the row. */
export function pressInRow(row: object, ending: string, press: () => void): void {
  pressed = { row, ending };
  press();
  pressed = undefined;
}

/** For what a press begins: the answer is told whether it was done. */
export function endingBegins(): (isDone: boolean) => void {
  if (!pressed) return () => {};
  const { row, ending } = pressed;
  endings.set(row, "");
  return (isDone) => {
    if (isDone) endings.set(row, ending);
    else endings.delete(row);
  };
}

/** The rows as they are now, with those of before that stay: each behind the one that it stood behind. */
export function withStaying<Key extends string, Row extends Record<Key, string>>(
  before: readonly Row[],
  now: readonly Row[],
  key: Key,
  stays: (row: Row) => boolean,
): readonly Row[] {
  const ids = new Set(now.map((row) => row[key]));
  const staying = new Set(before.filter((row) => !ids.has(row[key]) && stays(row)));
  if (staying.size === 0) return now;
  const rows = [...now];
  let place = 0;
  for (const row of before) {
    if (staying.has(row)) rows.splice(place++, 0, row);
    else if (ids.has(row[key])) place = rows.findIndex((other) => other[key] === row[key]) + 1;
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
  const areSame =
    rows.length === shown.current.length && rows.every((row, at) => row === shown.current[at]);
  const steady = areSame ? shown.current : rows;
  useLayoutEffect(() => {
    shown.current = steady;
  }, [steady]);
  return steady;
}
