import { useAnswer } from "../../services/server-data/use-answer";
import type { OpenRoom } from "./open-room";

const EVERY_MS = 5_000;

/**
 * Has the room read again and again while a page tells of it: what the user may do there, and whether they are
 * in it at all, is for others to change. What shows stays when this fails.
 */
export function useFollowedRoom({ session, room, record }: OpenRoom): void {
  useAnswer({
    queryKey: [session.deviceKey, "followed room", room.id],
    // The record shows it.
    ask: () => record.load().then(() => true),
    failed: "",
    refetchInterval: EVERY_MS,
    gcTime: 0,
  });
}
