/**
 * What the user turns to. Answers can take many seconds, and what opens then must not pull anybody away from
 * what they have opened since.
 */
import { useState } from "react";
import { createStore, type Store, useStore } from "./store";

/** Grows with everything that opens, closes or gives way to another. */
let turns = 0;
/** What runs just now hears an answer that has come too late to lead anywhere. */
let isLate = false;

/** Whether the user has turned to nothing else since: then what they wait for may open. */
export type IsAwaited = () => boolean;

export function untilTurned(): IsAwaited {
  const asked = turns;
  return () => asked === turns;
}

/** For what opens only with its answer: whatever was asked for before isn't awaited any more. */
export function turn(): IsAwaited {
  turns += 1;
  return untilTurned();
}

/** Opens or closes something, unless a late answer would. */
export function turnTo(show: () => void): void {
  if (isLate) return;
  turn();
  show();
}

/** Hands an answer over. Once it isn't awaited any more, it changes what it likes, but leads nowhere. */
export function hearAnswer(isAwaited: IsAwaited, hear: () => void): void {
  const wasLate = isLate;
  isLate = !isAwaited();
  try {
    hear();
  } finally {
    isLate = wasLate;
  }
}

/** What is open somewhere, if anything: another value is a turn. */
export function createOpened<T>(first: T): Store<T> {
  const store = createStore(first);
  const set = (next: T) => {
    if (!Object.is(next, store.get())) turnTo(() => store.set(next));
  };
  return { ...store, set, change: (members) => set({ ...store.get(), ...members }) };
}

/** The same for a screen by itself, as a state that it draws. */
export function useOpened<T>(first: T) {
  const [opened] = useState(() => createOpened(first));
  return [useStore(opened), opened.set] as const;
}
