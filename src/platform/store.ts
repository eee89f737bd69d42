import { useSyncExternalStore } from "react";

/** Listeners of one event, told in the order in which they came. */
export function createListeners<T>() {
  const listeners = new Set<{ hear: (value: T) => void }>();
  return {
    /** The answer ends it. */
    subscribe(hear: (value: T) => void): () => void {
      // A record of its own, so that one function can listen twice.
      const listener = { hear };
      listeners.add(listener);
      return () => {
        listeners.delete(listener);
      };
    },
    tell(value: T) {
      for (const listener of [...listeners]) listener.hear(value);
    },
  };
}

/** A value that several screens share. */
export interface Store<T> {
  get: () => T;
  set: (next: T) => void;
  /** Replaces some members of a record. */
  change: (members: Partial<T>) => void;
  /** Calls the listener after every change; the answer ends it. */
  subscribe: (listener: () => void) => () => void;
}

export function createStore<T>(initial: T): Store<T> {
  let value = initial;
  const listeners = createListeners<void>();
  const set = (next: T) => {
    if (Object.is(next, value)) return;
    value = next;
    listeners.tell();
  };
  return {
    get: () => value,
    set,
    change: (members) => set({ ...value, ...members }),
    subscribe: listeners.subscribe,
  };
}

/** The store's value, redrawing the component that reads it whenever it changes. */
export function useStore<T>(store: Pick<Store<T>, "get" | "subscribe">): T {
  return useSyncExternalStore(store.subscribe, store.get, store.get);
}

/** A text out of the store's value, redrawing the component only when that text changes. */
export function useStoreText<T>(store: Store<T>, textOf: (value: T) => string): string {
  const read = () => textOf(store.get());
  return useSyncExternalStore(store.subscribe, read, read);
}
