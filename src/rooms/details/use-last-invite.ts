import { skipToken, useQuery } from "@tanstack/react-query";
import type { Session } from "../../services/http/session";
import type { RoomInvite } from "../../services/rooms/room-invites-client";
import type { ServerKey } from "../../services/server-data/changes";
import { serverData } from "../../services/server-data/server-data";

/** The invite that the user made last: its message still stands there when the page opens again. */
export function useLastInvite(session: Session, roomId: string) {
  const queryKey: ServerKey = [session.deviceKey, "last invite", roomId];
  const { data } = useQuery<RoomInvite | null>({ queryKey, queryFn: skipToken }, serverData);
  return {
    lastInvite: data ?? null,
    keepInvite: (invite: RoomInvite | null) => serverData.setQueryData(queryKey, invite),
  };
}
