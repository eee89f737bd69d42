import type { Session } from "../services/http/session";
import { memberRooms } from "../services/rooms/member-rooms";
import type { RoomListItem } from "../services/rooms/room-records";
import { listRooms } from "../services/rooms/rooms-client";
import { type ComingList, useAnswer, type When } from "../services/server-data/use-answer";
import { usePages } from "../services/server-data/use-pages";

/**
 * The rooms that the user is in, then some that they may join. They are known from one opening to
 * the next, and asked for again when something about rooms has changed.
 */
export const useRooms = (session: Session, when: When = {}) =>
  usePages({
    staleTime: Number.POSITIVE_INFINITY,
    ...when,
    queryKey: [session.deviceKey, "rooms"],
    fetchPage: (before) => listRooms(session, before),
    failed: { first: "Could not load rooms", next: "Could not load rooms" },
  });

/** All rooms that the user is in, however many pages the server's list has. What has come shows at once. */
export function useJoinedRooms(session: Session) {
  const { answer, error } = useAnswer<ComingList<RoomListItem>>({
    staleTime: Number.POSITIVE_INFINITY,
    queryKey: [session.deviceKey, "rooms", "joined"],
    async ask(show) {
      const items = await memberRooms(session, (soFar) => show({ items: soFar, isWhole: false }));
      return { items, isWhole: true };
    },
    failed: "Could not load rooms",
  });
  return { rooms: answer?.items ?? [], error, isComing: !error && !answer?.isWhole };
}
