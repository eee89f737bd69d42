/*
 * Keeps the rooms in a world's state and answers which of them an account has joined and which
 * finds they hold. Readers go through roomsOf, which leaves out rooms whose owner has no account
 * any more, while addRoom and removeRoom work on the stored array itself. Membership is judged by
 * user_id throughout.
 */
import { type Account, accountsOf } from "../accounts";
import { refuse } from "../refuse";
import { stateOf, type World } from "../world";
import { type Member, newMember, type Room } from "./room";
import { seedRooms } from "./seed-rooms";

const storedRoomsOf = stateOf(seedRooms);

/** All rooms. A room ends with the account of its owner. */
export function roomsOf(world: World): Room[] {
  // The filter makes a new array on each call, so adding to the result would not store a room.
  return storedRoomsOf(world).filter((room) =>
    membersOf(world, room).some(({ role }) => role === "owner"),
  );
}

export function addRoom(world: World, room: Room): void {
  storedRoomsOf(world).push(room);
}

export function removeRoom(world: World, room: Room): void {
  // The room must be the stored object itself, since indexOf compares by identity.
  storedRoomsOf(world).splice(storedRoomsOf(world).indexOf(room), 1);
}

export function membersOf(world: World, room: Room): Member[] {
  return room.members.filter(({ user_id }) => accountsOf(world).has(user_id));
}

export function memberIn(room: Room, account: Account): Member | undefined {
  return room.members.find(({ user_id }) => user_id === account.id);
}

export function join(world: World, room: Room, account: Account): void {
  // A second join changes nothing, so a member keeps one entry, with its role and its date.
  if (memberIn(room, account)) return;
  if (room.banned.has(account.id)) refuse(403, "You were removed from this room.");
  room.members.push(newMember(account.id, "member", world.clock.isoNow()));
}

export function joinedRoomsOf(world: World, account: Account): Room[] {
  return roomsOf(world).filter((room) => memberIn(room, account));
}

/** Whether one of the account's rooms holds the find, in a post or in a collection. */
export function isInRoomsOf(world: World, account: Account, findId: string): boolean {
  return joinedRoomsOf(world, account).some((room) => findsHeldBy(room).has(findId));
}

/** Whether a room holds the find, so that others see it. */
export const isInRooms = (world: World, findId: string): boolean =>
  roomsOf(world).some((room) => findsHeldBy(room).has(findId));

export function findsHeldBy({ posts, collections }: Room): Set<string> {
  const holders = [...posts, ...collections.flatMap(({ items }) => items)];
  // Empty ids drop out, and a find that is both posted and collected counts once.
  return new Set(holders.map(({ find_id }) => find_id).filter(Boolean));
}
