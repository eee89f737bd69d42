import { readList } from "../http/paged-list";
import type { RoomListItem } from "./rooms.types";
import { joinPublicRoom } from "./rooms-client";
import { roomsRequest } from "./rooms-request";

/** How many interest rooms somebody new picks before the app is set up. */
export const INTEREST_ROOMS_MIN_SELECT = 3;

export const listInterestRooms = async (baseUrl: string, deviceKey: string) =>
  readList<RoomListItem>(await roomsRequest(baseUrl, deviceKey, "GET", "/catalog?kind=interest"));

export const isInterestRoomMember = ({ role }: RoomListItem): boolean =>
  ["owner", "admin", "member"].includes(role);

export function interestRoomsCompleted(
  rooms: readonly RoomListItem[],
  minimum = INTEREST_ROOMS_MIN_SELECT,
): boolean {
  const joined = rooms.filter(isInterestRoomMember).length;
  return joined > 0 && joined >= minimum;
}

export const hasCompletedInterestRooms = async (
  baseUrl: string,
  deviceKey: string,
  minimum = INTEREST_ROOMS_MIN_SELECT,
) => interestRoomsCompleted(await listInterestRooms(baseUrl, deviceKey), minimum);

/** Joins all at once; a failure doesn't hold back the others. */
export async function joinPublicRooms(
  baseUrl: string,
  deviceKey: string,
  roomIds: readonly string[],
): Promise<void> {
  await Promise.all(roomIds.map((roomId) => joinPublicRoom(baseUrl, deviceKey, roomId)));
}
