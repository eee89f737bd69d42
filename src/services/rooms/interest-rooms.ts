import { askFinds } from "../finds/ask-finds";
import { path } from "../http/path";
import { bareList, nothing } from "../http/record-reader";
import type { Session } from "../http/session";
import { joinOnce } from "./join-once";
import { ROOMS, type RoomListItem, readRoomListItem } from "./room-records";

/** How many interest rooms somebody new picks before the app is set up. */
export const INTEREST_ROOMS_MIN_SELECT = 3;

export const listInterestRooms = (session: Session) =>
  askFinds(session, "GET", path`${ROOMS}/catalog?kind=interest`, bareList(readRoomListItem));

export const isInterestRoomMember = ({ role }: RoomListItem): boolean =>
  ["owner", "admin", "member"].includes(role);

/** How many of the catalogue's rooms are asked for: no more than it has. */
export const interestRoomsNeeded = (catalogue: readonly RoomListItem[], minimum: number): number =>
  Math.min(minimum, catalogue.length);

export function interestRoomsCompleted(
  catalogue: readonly RoomListItem[],
  minimum = INTEREST_ROOMS_MIN_SELECT,
): boolean {
  const joined = catalogue.filter(isInterestRoomMember).length;
  return joined > 0 && joined >= interestRoomsNeeded(catalogue, minimum);
}

/** Null while there is no room to be in, which tells nothing of the user. */
export async function hasCompletedInterestRooms(session: Session): Promise<boolean | null> {
  const catalogue = await listInterestRooms(session);
  return catalogue.length > 0 ? interestRoomsCompleted(catalogue) : null;
}

/** Joins all at once; a failure doesn't hold back the others. Gives the failures by their rooms. */
export async function joinPublicRooms(
  session: Session,
  roomIds: readonly string[],
): Promise<Map<string, unknown>> {
  const failures = new Map<string, unknown>();
  // Who joins several at once reads no answers.
  const join = (roomId: string) =>
    joinOnce(session, roomId, () =>
      askFinds(session, "POST", path`${ROOMS}/${roomId}/join`, nothing),
    ).catch((failure) => failures.set(roomId, failure));
  await Promise.all(roomIds.map(join));
  return failures;
}
