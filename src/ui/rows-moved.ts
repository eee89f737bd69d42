import { useLayoutEffect, useState } from "react";
import { placesChanged } from "../platform/own-press";
import { REST_MS } from "../platform/press-meant";

/** Whether another row stands where one stood before. What comes at the end moves none. */
export const haveMoved = (before: readonly string[], now: readonly string[]) =>
  before.some((id, place) => now[place] !== id);

interface RowsPlace {
  /** The list holds what the user reads: whatever comes, nothing moves. */
  isHeld?: boolean;
  /** Where the first row stands, once that is known: what comes above pushes them all. */
  top?: number;
}

/**
 * Whether the rows of a list take no press: for half a second after they have moved, as the finger may be on its
 * way to the one that stood there. `PagedScroll` and `Rows` ask it for all lists.
 */
export function useRowsMoved(
  ids: readonly string[],
  { isHeld = false, top }: RowsPlace = {},
): boolean {
  const [list, setList] = useState({ ids, top, moves: 0, isResting: false });
  const isPushed = !Object.is(top, list.top);
  if (isPushed || (ids !== list.ids && ids.join("\n") !== list.ids.join("\n"))) {
    const moved = !isHeld && (haveMoved(list.ids, ids) || (isPushed && list.top !== undefined));
    // While drawing: an effect would leave the buttons alive for a moment.
    setList({ ids, top, moves: list.moves + Number(moved), isResting: moved || list.isResting });
  }

  useLayoutEffect(() => {
    if (list.moves === 0) return;
    // What stands below the list has moved along.
    placesChanged();
    const timer = setTimeout(() => setList((now) => ({ ...now, isResting: false })), REST_MS);
    return () => clearTimeout(timer);
  }, [list.moves]);

  return list.isResting;
}
