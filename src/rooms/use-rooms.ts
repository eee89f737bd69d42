import type { Session } from "../services/http/session";
import { listRooms } from "../services/rooms/rooms-client";
import type { When } from "../services/server-data/use-answer";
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
