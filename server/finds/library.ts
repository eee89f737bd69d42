import { createHash } from "node:crypto";
import { type Account, accountStateOf, accountsOf } from "../accounts";
import { isoTime } from "../clock";
import type { World } from "../world";
import { analyse, finishAnalysis } from "./analysis";
import { type Find, isBeingRead, newFind } from "./find";
import { FINDS, type SeededFind } from "./finds.seeds";
import { SOURCES } from "./read-source";

/** What an account has saved, the latest first. */
export const libraryOf = accountStateOf(({ id }, world): Find[] =>
  (FINDS[id] ?? []).map((seed) => {
    const find = seededFind(id, seed, isoTime(world.clock.startedAt - seed.age));
    if (seed.isUnread) analyse(world, find);
    else finishAnalysis(find);
    return find;
  }),
);

function seededFind(owner: string, seed: SeededFind, created_at: string): Find {
  const { source, shelf, text = "", note = "", isPublished } = seed;
  const url = source ? SOURCES[source].url : (seed.url ?? "");
  return newFind(created_at, {
    id: seed.id ?? idOfSaved(owner, source ?? (url || text)),
    url,
    text,
    note,
    source_app: url.includes("instagram.com") ? "com.instagram.android" : "kiru",
    published_at: isPublished ? created_at : null,
    ...(shelf && { category: shelf, isFiled: true }),
  });
}

/** The id of a find that somebody had when the world began: a UUID, as the app asks for. */
export function idOfSaved(owner: string, what: string): string {
  const hash = createHash("sha256").update(`${owner} ${what}`).digest("hex");
  return hash.replace(/^(.{8})(.{4}).(.{3}).(.{3})(.{12}).*$/, "$1-$2-4$3-8$4-$5");
}

interface OwnedFind {
  find: Find;
  owner: Account;
}

/** A find with its owner, whoever that is. */
export function findAnywhere(world: World, id: string): OwnedFind | undefined {
  for (const owner of accountsOf(world).values()) {
    const find = libraryOf(world, owner).find((entry) => entry.id === id);
    if (find) return { find, owner };
  }
  return undefined;
}

/** Puts something new on top of the account's library, and has it read. */
export function saveFind(world: World, account: Account, fields: Partial<Find>): Find {
  const find = newFind(world.clock.isoNow(), fields);
  libraryOf(world, account).unshift(find);
  analyse(world, find);
  return find;
}

/** Puts a copy of a find, whoever it belongs to, on top of the account's library. */
export function copyInto(world: World, account: Account, find: Find, changes: Partial<Find>): Find {
  const copy = newFind(world.clock.isoNow(), {
    ...structuredClone(find),
    id: crypto.randomUUID(),
    published_at: null,
    ...changes,
  });
  if (isBeingRead(copy)) analyse(world, copy);
  libraryOf(world, account).unshift(copy);
  return copy;
}
