import { useEffect, useEffectEvent, useRef, useState } from "react";
import { untilMovedOn } from "../../platform/moved-on";
import { failureText } from "../../services/http/failure-text";
import type { Session } from "../../services/http/session";
import { inviteTokenFromUrl } from "../../services/rooms/room-invite";
import { peekRoomInvite } from "../../services/rooms/room-invites-client";
import { hasJoined } from "../../services/rooms/room-roles";
import { getRoom, previewRoom } from "../../services/rooms/rooms-client";
import { untilReached } from "../../services/server-data/until-reached";
import { HUB, type RoomsRoutes, type RoomsStart, showsHub, showsRoom } from "../routes";
import type { JoinPrompt } from "./JoinRoomDialog";

interface StartOptions {
  session: Session;
  asked: RoomsStart;
  routes: RoomsRoutes;
  go: (change: (routes: RoomsRoutes) => RoomsRoutes) => void;
  /** Has the user decide whether to join; null is the end of what they were asked before. */
  offer: (prompt: JoinPrompt | null) => void;
}

/** Leads to what the rooms were opened for, and does so again each time that they are asked. */
export function useStart({ session, asked, routes, go, offer }: StartOptions) {
  const { startRoomId = "", startInvite = "", startTag = "", askedAt } = asked;
  const [error, setError] = useState("");
  const openedRoomId = useRef("");

  const forget = () => {
    setError("");
    offer(null);
  };
  const openRoom = useEffectEvent(async (id: string, isLate: () => boolean) => {
    forget();
    if (!showsRoom(routes, id)) {
      // It may have been open before.
      openedRoomId.current = "";
      go(() => [{ kind: "room", id }]);
    }
    const closeRoom = () => go((now) => (showsRoom(now, id) ? [HUB] : now));
    const isWanted = untilMovedOn();
    try {
      // Until then its page shows, which says what is missing.
      const room = await untilReached(
        () => previewRoom(session, id),
        () => !isLate() && isWanted(),
      );
      // Who has only just joined may still stand outside there; the room itself knows.
      const isInside = async () => hasJoined((await getRoom(session, id)).role);
      const mayStay =
        room === null || hasJoined(room.role) || (await isInside().catch(() => false));
      if (mayStay || isLate()) return;
      closeRoom();
      offer({ room });
    } catch (failure) {
      // In a room that has come, the user may be writing already.
      if (isLate() || openedRoomId.current === id) return;
      closeRoom();
      setError(failureText(failure, "Could not open room"));
    }
  });

  const openInvite = useEffectEvent(async (inviteToken: string, isLate: () => boolean) => {
    forget();
    go(() => [HUB]);
    const isWanted = untilMovedOn();
    const tell = (failure: unknown) => setError(failureText(failure, "Could not open invite"));
    try {
      const room = await untilReached(
        () => peekRoomInvite(session, inviteToken),
        () => !isLate() && isWanted(),
        tell,
      );
      if (!room || isLate()) return;
      setError("");
      if (!hasJoined(room.role)) offer({ room, inviteToken });
      else go((now) => (showsHub(now) ? [{ kind: "room", id: room.id }] : now));
    } catch (failure) {
      if (!isLate()) tell(failure);
    }
  });

  // biome-ignore lint/correctness/useExhaustiveDependencies: the same link can be followed again
  useEffect(() => {
    let hasChanged = false;
    const isLate = () => hasChanged;
    const inviteToken = inviteTokenFromUrl(startInvite);
    if (startRoomId) void openRoom(startRoomId, isLate);
    if (inviteToken) void openInvite(inviteToken, isLate);
    if (startTag.trim()) go(() => [{ kind: "compose" }]);
    return () => {
      hasChanged = true;
    };
  }, [askedAt, startRoomId, startInvite, startTag]);

  return {
    /** Of what couldn't be opened. */
    error,
    /** An empty text takes the words away. */
    complain: setError,
    onRoomOpened: (id: string) => {
      openedRoomId.current = id;
    },
  };
}
