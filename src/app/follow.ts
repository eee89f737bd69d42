import type { Stop } from "../platform/stop";
import type { Store } from "../platform/store";

/**
 * Acts on a part of a store's value now, and again whenever that part changes. What the action
 * started is stopped before it runs again.
 */
export function follow<T, Part>(
  store: Store<T>,
  part: (value: T) => Part,
  act: (part: Part) => Stop | undefined,
): Stop {
  let last = part(store.get());
  let stopLast = act(last);
  const stopListening = store.subscribe(() => {
    const next = part(store.get());
    if (Object.is(next, last)) return;
    last = next;
    stopLast?.();
    stopLast = act(next);
  });
  return () => {
    stopListening();
    stopLast?.();
  };
}
