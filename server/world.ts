import { type Clock, createClock } from "./clock";

/** What all features of one running server share. Each keeps its own state with `stateOf`. */
export interface World {
  clock: Clock;
  /** How much of the real service's slowness to play: 1 is lifelike, 0 is none. */
  pace: number;
  /** Takes the time that the real service takes; tests run at pace 0 and never wait. */
  pause(ms: number): Promise<void>;
}

export function createWorld(readTime: () => number, pace: number): World {
  return {
    clock: createClock(readTime),
    pace,
    pause: async (ms) => {
      if (pace > 0) await new Promise((done) => setTimeout(done, ms * pace));
    },
  };
}

/**
 * The state of one feature: made from its seeds when it is first asked for, then kept for as long
 * as the world. Other features reach it through the same function:
 *
 *     export const roomsOf = stateOf((world) => seedRooms(world));
 */
export function stateOf<State>(seed: (world: World) => State) {
  return keptFor(seed);
}

/** Makes something for an owner when it is first asked for, and keeps it as long as the owner. */
export function keptFor<Owner extends object, Made>(make: (owner: Owner) => Made) {
  const kept = new WeakMap<Owner, { made: Made }>();
  return (owner: Owner): Made => {
    const entry = kept.get(owner) ?? { made: make(owner) };
    kept.set(owner, entry);
    return entry.made;
  };
}
