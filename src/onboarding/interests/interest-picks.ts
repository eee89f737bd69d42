import { failureText } from "../../services/http/failure-text";
import { isInterestRoomMember } from "../../services/rooms/interest-rooms";
import type { RoomListItem } from "../../services/rooms/room-records";

/** The rooms that the user is already in start out picked; a toggled one is the other way round. */
export function pickedRoomIds(rooms: readonly RoomListItem[], toggled: readonly string[]) {
  const joined = joinedRoomIds(rooms);
  return [
    ...joined.filter((id) => !toggled.includes(id)),
    // Not those that have gone from the catalogue meanwhile.
    ...toggled.filter((id) => !joined.includes(id) && rooms.some((room) => room.id === id)),
  ];
}

const joinedRoomIds = (rooms: readonly RoomListItem[]) =>
  rooms.filter(isInterestRoomMember).map(({ id }) => id);

export const togglePick = (picked: readonly string[], id: string) =>
  picked.includes(id) ? picked.filter((other) => other !== id) : [...picked, id];

/** What is left to join of the picked rooms, in the order in which they were picked. */
export function roomsToJoin(rooms: readonly RoomListItem[], picked: readonly string[]): string[] {
  const joined = joinedRoomIds(rooms);
  return picked.filter((id) => !joined.includes(id));
}

/** Says which rooms couldn't be joined, and why: others can be picked in their place. */
export function refusalText(
  rooms: readonly Pick<RoomListItem, "id" | "name">[],
  failures: ReadonlyMap<string, unknown>,
): string {
  const namesByWords = new Map<string, string[]>();
  for (const { id, name } of rooms.filter(({ id }) => failures.has(id))) {
    const words = failureText(failures.get(id), "Could not join");
    namesByWords.set(words, [...(namesByWords.get(words) ?? []), name]);
  }
  return [...namesByWords].map(([words, names]) => `${names.join(", ")}: ${words}`).join("\n");
}

export function pickHint(count: number, minSelect: number): string {
  if (count >= minSelect) return `${count} selected`;
  return `Pick at least ${minSelect} · ${minSelect - count} more`;
}
