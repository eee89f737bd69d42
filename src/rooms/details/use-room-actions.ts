import { share } from "../../platform/share";
import { isShareCancelled } from "../../platform/share-cancelled";
import { createStore, useStore } from "../../platform/store";
import { answerOrLook } from "../../services/answer-or-look";
import { keptByAccount } from "../../services/kept";
import { removeRoomCollection } from "../../services/rooms/room-collections-client";
import { roomInviteMessage } from "../../services/rooms/room-invite";
import {
  createRoomInvite,
  type RoomInvite,
  revokeRoomInvite,
} from "../../services/rooms/room-invites-client";
import { deleteRoom, getRoom, leaveRoom } from "../../services/rooms/rooms-client";
import { markRoomLeft } from "../../services/server-data/changes";
import type { Save } from "../../services/use-saves";
import { changeRoom } from "../room/change-room";
import type { OpenRoom } from "../room/open-room";
import { MUTE_FAILED, toggleMute } from "../room/toggle-mute";
import { changeInTurn, showInviteGone } from "../room/use-room";
import { goOnce } from "./outside";

/** The invite that the user made last, by room: its message still stands there when the page opens again. */
const lastInvites = keptByAccount(() => createStore<RoomInvite | null>(null));

/** What the user does with the room as a whole. */
export function useRoomActions(open: OpenRoom, save: Save, onLeft: () => void) {
  const { session, room } = open;
  const invited = lastInvites(session, room.id);
  const lastInvite = useStore(invited);

  async function invite() {
    const made = await createRoomInvite(session, room.id);
    invited.set(made);
    return made;
  }

  const goBy = (way: typeof leaveRoom) => async () => {
    await goOnce(session, room.id, way);
    markRoomLeft(session.deviceKey, room.id);
    onLeft();
  };

  return {
    openInvites: room.invites.filter(({ revoked }) => !revoked),
    /** What the last invite says, until it is taken back. */
    inviteMessage: lastInvite && roomInviteMessage(room, lastInvite.token, lastInvite.expires_at),
    makePublic: (is_public: boolean) =>
      save("public", "Could not update", () => changeRoom(open, { is_public })),
    toggleMute: () => save("mute", MUTE_FAILED, () => toggleMute(open)),
    leave: () => save("leave", "Could not leave", goBy(leaveRoom)),
    remove: () => save("delete", "Could not delete", goBy(deleteRoom)),
    invite: () => save("invite", "Could not invite", invite),
    share: () =>
      save("share", "Could not share", async () => {
        const { token, expires_at } = await invite();
        const message = roomInviteMessage(room, token, expires_at);
        await share({ title: room.name, message }).catch((failure: unknown) => {
          if (!isShareCancelled(failure)) throw failure;
        });
      }),
    revoke: (inviteId: string) =>
      save(inviteId, "Could not revoke", async () => {
        await answerOrLook(
          () => revokeRoomInvite(session, room.id, inviteId),
          async () => {
            const { invites } = await getRoom(session, room.id);
            return invites.some(({ id, revoked }) => id === inviteId && !revoked) ? null : true;
          },
        );
        showInviteGone(session, room.id, inviteId);
        // The message that shows may lead nowhere now: whose it was, the server doesn't tell.
        invited.set(null);
      }),
    removeCollection: (collectionId: string) =>
      save(collectionId, "Could not remove", () =>
        changeInTurn(
          open,
          () => removeRoomCollection(session, room.id, collectionId),
          ({ collections }) => !collections.some(({ id }) => id === collectionId),
        ),
      ),
  };
}

export type RoomActions = ReturnType<typeof useRoomActions>;
