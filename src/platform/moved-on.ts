/**
 * The user moves on with everything that opens, closes or gives way to another. Answers can take many seconds, and
 * what opens then must not pull anybody away from what they have opened since.
 */
import { useState } from "react";
import { createStore, type Store, useStore } from "./store";

/** How often the user has moved on. */
let moves = 0;
/** What runs just now hears an answer that has come too late to lead anywhere. */
let isLate = false;

/** Whether what was asked for is still wanted. When the user has moved on, it may not open any more. */
export type IsWanted = () => boolean;

export function untilMovedOn(): IsWanted {
  const asked = moves;
  return () => asked === moves;
}

/** For what opens only with its answer: whatever was asked for before isn't wanted any more. */
export function moveOn(): IsWanted {
  moves += 1;
  return untilMovedOn();
}

/** Opens or closes something, unless a late answer would. */
export function moveOnTo(show: () => void): void {
  if (isLate) return;
  moveOn();
  show();
}

/** Hands an answer over. Once it isn't wanted any more, it changes what it likes, but leads nowhere. */
export function hearAnswer(isWanted: IsWanted, hear: () => void): void {
  const wasLate = isLate;
  isLate = !isWanted();
  try {
    hear();
  } finally {
    isLate = wasLate;
  }
}

/** What is open somewhere, if anything: with another value the user moves on. */
export function createOpened<T>(first: T): Store<T> {
  const store = createStore(first);
  const set = (next: T) => {
    if (!Object.is(next, store.get())) moveOnTo(() => store.set(next));
  };
  return { ...store, set, change: (members) => set({ ...store.get(), ...members }) };
}

/** The same for a screen by itself, as a state that it draws. */
export function useOpened<T>(first: T) {
  const [opened] = useState(() => createOpened(first));
  return [useStore(opened), opened.set] as const;
}
