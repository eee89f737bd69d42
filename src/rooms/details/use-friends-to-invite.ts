import { useState } from "react";
import { answerOrAgain } from "../../services/answer-or-look";
import { type FriendPerson, listFriends } from "../../services/friends/friends-client";
import { orSay } from "../../services/http/server-words";
import { inviteFriendToRoom } from "../../services/rooms/room-invites-client";
import { useAnswer } from "../../services/server-data/use-answer";
import type { Save } from "../../services/use-saves";
import type { OpenRoom } from "../room/open-room";
import type { ListedMember } from "./use-members";

/** The friends who aren't in the room yet, as far as its members are listed. */
export function useFriendsToInvite(
  { session, room }: OpenRoom,
  members: readonly ListedMember[],
  save: Save,
) {
  const [isOpen, setOpen] = useState(false);
  const [invited, setInvited] = useState<readonly string[]>([]);
  const { answer, errorBelow, reload } = useAnswer({
    queryKey: [session.deviceKey, "friends to invite"],
    ask: () => listFriends(session),
    failed: "Could not load friends",
    enabled: isOpen,
  });
  const left = new Set([...invited, ...members.map(({ id }) => id)]);
  const friends = answer?.filter(({ user_id }) => !left.has(user_id));

  return {
    isOpen,
    /** Undefined until they have come. */
    friends,
    error: errorBelow(friends),
    reload,
    open: () => (isOpen ? void reload() : setOpen(true)),
    close: () => setOpen(false),
    invite({ user_id, display_name, username }: FriendPerson) {
      const failed = `Could not invite ${display_name || username || "them"}`;
      const ask = async () => {
        await inviteFriendToRoom(session, room.id, user_id);
        setInvited((ids) => [...ids, user_id]);
      };
      return save(user_id, failed, () => orSay(failed, answerOrAgain(ask)));
    },
  };
}

export type FriendsToInvite = ReturnType<typeof useFriendsToInvite>;
