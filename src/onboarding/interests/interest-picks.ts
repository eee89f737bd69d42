import { failureText } from "../../services/http/failure-text";
import { isInterestRoomMember } from "../../services/rooms/interest-rooms";
import type { RoomListItem } from "../../services/rooms/room-records";

/** Whether the user wants a room, by its id, the latest choice last. */
export type RoomChoices = ReadonlyMap<string, boolean>;

/** The rooms that the user is in count as picked, unless they have chosen otherwise. */
export const pickedRoomIds = (rooms: readonly RoomListItem[], choices: RoomChoices): string[] => [
  ...joinedRoomIds(rooms).filter((id) => !choices.has(id)),
  // Not those that have gone from the catalogue meanwhile.
  ...[...choices.keys()].filter((id) => choices.get(id) && rooms.some((room) => room.id === id)),
];

const joinedRoomIds = (rooms: readonly RoomListItem[]) =>
  rooms.filter(isInterestRoomMember).map(({ id }) => id);

/** What is left to join of the picked rooms, in the order in which they were picked. */
export function roomsToJoin(rooms: readonly RoomListItem[], picked: readonly string[]): string[] {
  const joined = joinedRoomIds(rooms);
  return picked.filter((id) => !joined.includes(id));
}

/** Says which rooms couldn't be joined so far, and why: others can be picked in their place. */
export function refusalText(
  rooms: readonly RoomListItem[],
  failures: ReadonlyMap<string, unknown>,
): string {
  const namesByWords = new Map<string, string[]>();
  const isOutside = (room: RoomListItem) => failures.has(room.id) && !isInterestRoomMember(room);
  for (const { id, name } of rooms.filter(isOutside)) {
    const words = failureText(failures.get(id), "Could not join");
    namesByWords.set(words, [...(namesByWords.get(words) ?? []), name]);
  }
  return [...namesByWords].map(([words, names]) => `${names.join(", ")}: ${words}`).join("\n");
}

export function pickHint(count: number, minSelect: number): string {
  if (count >= minSelect) return `${count} selected`;
  return `Pick at least ${minSelect} · ${minSelect - count} more`;
}
