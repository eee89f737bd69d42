/*
 * Answers the different ways to look for rooms and for finds shown in them. The paged list,
 * discovery and search start from roomsFor, which leaves out private rooms that the account isn't
 * in; search then puts them into its own order. The catalog takes its rooms from the whole world,
 * by their interest flag.
 */
import type { Account } from "../accounts";
import { accountOf, createRoutes, pageOf, type RequestContext, type Routes } from "../http";
import { plainWords } from "../plain-words";
import type { World } from "../world";
import { postsFor } from "./hidden";
import { roomRecord, shownFind } from "./records";
import type { Room } from "./room";
import { joinedRoomsOf, memberIn, roomsOf } from "./rooms";

const PAGE = 12;
const SHARES = 12;

/** Where rooms are found. */
export function roomListRoutes(world: World): Routes {
  const routes = createRoutes();

  const answer = (context: RequestContext, rooms: Room[]) =>
    context.json(rooms.map((room) => roomRecord(world, context, room)));

  routes.get("/", (context) => {
    const rooms = roomsFor(world, accountOf(context));
    const records = rooms.map((room) => roomRecord(world, context, room));
    return context.json(pageOf(records, context.req.query("before"), PAGE));
  });

  routes.get("/discover", (context) => {
    const account = accountOf(context);
    // Removing the account's own rooms leaves the public ones that it could join, still the
    // largest first.
    return answer(
      context,
      roomsFor(world, account).filter((room) => !memberIn(room, account)),
    );
  });

  routes.get("/catalog", (context) =>
    answer(
      context,
      roomsOf(world).filter(({ is_interest }) => is_interest),
    ),
  );

  /** Rooms with the words in their name, then those that only speak of them; the largest first. */
  routes.get("/search", (context) => {
    const words = plainWords(context.req.query("q") ?? "");
    // Sorted before filtering, so both groups below come out by size.
    const rooms = roomsFor(world, accountOf(context)).sort(byMembers);
    const named = rooms.filter(({ name }) => plainWords(name).includes(words));
    const about = rooms.filter(({ description }) => plainWords(description).includes(words));
    // A Set keeps the first place of each entry: a room that matches by name and description
    // appears once, among the named ones.
    return answer(context, [...new Set([...named, ...about])]);
  });

  /** Finds that were shown lately in the account's rooms. */
  routes.get("/recent-shares", (context) => {
    const account = accountOf(context);
    const shares = joinedRoomsOf(world, account).flatMap((room) =>
      postsFor(world, account, room)
        .filter(({ find_id }) => find_id)
        .map(({ id, find_id, created_at }) => ({
          id,
          room_id: room.id,
          room_name: room.name,
          created_at,
          save: shownFind(world, context, find_id),
        })),
    );
    // The shares were collected room by room, so they need sorting by time before the cut;
    // otherwise the first room could fill all 12 places.
    shares.sort((a, b) => b.created_at.localeCompare(a.created_at));
    return context.json(shares.slice(0, SHARES));
  });

  return routes;
}

/** The account's own rooms, the liveliest first, then the largest of those that it could join. */
function roomsFor(world: World, account: Account): Room[] {
  // New posts go to the front of the array, so the first is the latest. A room without posts gives
  // "", which sorts after every time.
  const latest = ({ posts }: Room) => posts[0]?.created_at ?? "";
  const joined = joinedRoomsOf(world, account);
  const others = roomsOf(world).filter((room) => room.is_public && !joined.includes(room));
  return [...joined.sort((a, b) => latest(b).localeCompare(latest(a))), ...others.sort(byMembers)];
}

/**
 * Rooms of equal size keep the order they had, as sort is stable.
 */
const byMembers = (a: Room, b: Room) => b.members.length - a.members.length;
