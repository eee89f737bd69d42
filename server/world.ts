import { type Clock, createClock } from "./clock";

/** What all features of one running server share. Each keeps its own state with `stateOf`. */
export interface World {
  clock: Clock;
  /** How much of the real service's slowness to play: 1 is lifelike, 0 is none. */
  pace: number;
  /** Takes the time that the real service takes; tests run at pace 0 and never wait. */
  pause(ms: number): Promise<void>;
  /** Each hands one thing that was made for this world to a copy of it. */
  kept: ((copy: WorldCopy) => void)[];
  /** This world as it was before, the latest last. What is made late is new to them, too. */
  copies: WorldCopy[];
}

/** A world that stands still: nothing goes on there by itself. */
export interface WorldCopy {
  takenAt: number;
  world: World;
  /** The same record gives the same copy. */
  copyOf: <Value>(value: Value) => Value;
}

export function createWorld(readTime: () => number, pace: number): World {
  return {
    clock: createClock(readTime),
    pace,
    pause: async (ms) => {
      if (pace > 0) await new Promise((done) => setTimeout(done, ms * pace));
    },
    kept: [],
    copies: [],
  };
}

export function copyWorld(world: World): WorldCopy {
  const still = { after: () => {}, always: () => {}, runDue: () => {} };
  const copied: World = {
    clock: { ...world.clock, ...still },
    pace: 0,
    pause: async () => {},
    kept: [],
    copies: [],
  };
  const copies = new Map<unknown, unknown>([[world, copied]]);
  const copy: WorldCopy = {
    takenAt: world.clock.now(),
    world: copied,
    copyOf: (value) => copyOf(value, copies),
  };
  for (const handTo of world.kept) handTo(copy);
  return copy;
}

/** What isn't made of records, lists, maps and sets is shared, as functions and sockets are. */
function copyOf<Value>(value: Value, copies: Map<unknown, unknown>): Value;
function copyOf(value: unknown, copies: Map<unknown, unknown>): unknown {
  if (typeof value !== "object" || value === null) return value;
  if (copies.has(value)) return copies.get(value);
  const keep = <Copy>(copy: Copy): Copy => {
    copies.set(value, copy);
    return copy;
  };
  if (Array.isArray(value)) {
    const list = keep<unknown[]>([]);
    for (const entry of value) list.push(copyOf(entry, copies));
    return list;
  }
  if (value instanceof Map) {
    const map = keep(new Map());
    for (const [key, entry] of value) map.set(copyOf(key, copies), copyOf(entry, copies));
    return map;
  }
  if (value instanceof Set) {
    const set = keep(new Set());
    for (const entry of value) set.add(copyOf(entry, copies));
    return set;
  }
  if (!isPlain(value)) return value;
  const record = keep<Record<string, unknown>>({});
  for (const [name, entry] of Object.entries(value)) record[name] = copyOf(entry, copies);
  return record;
}

/** Whatever made it: `structuredClone` can have an `Object` of its own. */
function isPlain(value: object): boolean {
  const model = Object.getPrototypeOf(value);
  return model === null || Object.getPrototypeOf(model) === null;
}

/**
 * The state of one feature: made from its seeds when it is first asked for, then kept for as long
 * as the world. Other features reach it through the same function:
 *
 *     export const roomsOf = stateOf((world) => seedRooms(world));
 */
export function stateOf<State>(seed: (world: World) => State) {
  const stateFor = keptFor(seed);
  return (world: World): State => stateFor(world, world);
}

/** Makes something for an owner when it is first asked for, and keeps it as long as the owner. */
export function keptFor<Owner extends object, Made>(make: (owner: Owner, world: World) => Made) {
  const kept = new WeakMap<Owner, { made: Made }>();
  return (world: World, owner: Owner): Made => {
    const known = kept.get(owner);
    if (known) return known.made;
    const made = make(owner, world);
    kept.set(owner, { made });
    const handTo = ({ copyOf }: WorldCopy) => {
      kept.set(copyOf(owner), { made: copyOf(made) });
    };
    world.kept.push(handTo);
    world.copies.forEach(handTo);
    return made;
  };
}
