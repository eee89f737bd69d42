import { useEffectEvent, useLayoutEffect } from "react";
import { createStore, useStore } from "./store";

export type Slot<Request> = ReturnType<typeof createSlot<Request>>;

/**
 * A request that waits until somebody can follow it, and is followed once. A newer one takes the place
 * of one that waits.
 */
export function createSlot<Request>() {
  const { get, set, subscribe } = createStore<Request | null>(null);
  /** Whoever takes it has it alone; null when nothing waits. */
  function take(): Request | null {
    const request = get();
    set(null);
    return request;
  }
  return {
    /** What waits; it stays there. */
    get,
    subscribe,
    put: (request: Request) => set(request),
    take,
    /** Hands over what waits, and all that comes until the answer is called. */
    follow(hear: (request: Request) => void): () => void {
      const look = () => {
        const request = take();
        if (request !== null) hear(request);
      };
      look();
      return subscribe(look);
    },
  };
}

/**
 * Follows what comes into the slot as soon as `find` has what is needed for it; until then the request
 * waits, also for whoever draws this next.
 */
export function useSlot<Request, Found>(
  slot: Slot<Request>,
  find: (request: Request) => Found | false | undefined,
  follow: (found: Found) => void,
): void {
  const request = useStore(slot);
  const found = request !== null && find(request);
  const followNow = useEffectEvent(follow);
  // Before anything is painted: what was asked for would flash up in the place of what was open.
  useLayoutEffect(() => {
    if (found && slot.take() !== null) followNow(found);
  }, [slot, found]);
}
