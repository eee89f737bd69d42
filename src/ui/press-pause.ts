import { useEffect, useState } from "react";

/** Longer than the second tap of a double tap takes. */
const PAUSE_MS = 500;

/**
 * Whether the rows of a list take no press: for half a second after one has gone, another stands
 * under the finger. For buttons that act at once, as their `disabled`. A screen that closes is a row
 * that goes, too.
 */
export function useRowPause(ids: readonly string[]): boolean {
  const [list, setList] = useState({ ids, gone: 0, isPaused: false });
  if (ids.join("\n") !== list.ids.join("\n")) {
    const hasGone = list.ids.some((id) => !ids.includes(id));
    // While drawing: an effect would leave the buttons alive for a moment.
    setList({
      ids,
      gone: hasGone ? list.gone + 1 : list.gone,
      isPaused: hasGone || list.isPaused,
    });
  }

  useEffect(() => {
    if (list.gone === 0) return;
    const timer = setTimeout(() => setList((now) => ({ ...now, isPaused: false })), PAUSE_MS);
    return () => clearTimeout(timer);
  }, [list.gone]);

  return list.isPaused;
}

/**
 * Whether what has just opened takes no press yet, or has just changed into something else: the
 * second tap of a double tap would hit a button that nobody has seen.
 */
export function useOpeningPause(shown: string): boolean {
  const [seen, setSeen] = useState<string | null>(null);
  useEffect(() => {
    const timer = setTimeout(() => setSeen(shown), PAUSE_MS);
    return () => clearTimeout(timer);
  }, [shown]);
  return seen !== shown;
}
