import { useState } from "react";
import { share } from "../../platform/share";
import { isShareCancelled } from "../../platform/share-cancelled";
import { removeRoomCollection } from "../../services/rooms/room-collections-client";
import { roomInviteMessage } from "../../services/rooms/room-invite";
import { createRoomInvite, revokeRoomInvite } from "../../services/rooms/room-invites-client";
import type { RoomDetail } from "../../services/rooms/room-records";
import { deleteRoom, leaveRoom, updateRoom } from "../../services/rooms/rooms-client";
import { markRoomsChanged } from "../../services/server-data/changes";
import type { Save } from "../../services/use-saves";
import type { OpenRoom } from "../room/open-room";
import { MUTE_FAILED, toggleMute } from "../room/toggle-mute";
import { useLastInvite } from "./use-last-invite";

/** What the user does with the room as a whole. */
export function useRoomActions(open: OpenRoom, save: Save, onLeft: () => void) {
  const { session, room, setRoom, reload } = open;
  const { lastInvite, keepInvite } = useLastInvite(session, room.id);
  // The room tells of it only once it has loaded anew.
  const [revoked, setRevoked] = useState<readonly string[]>([]);
  const openInvites = room.invites.filter(
    (invite) => !invite.revoked && !revoked.includes(invite.id),
  );

  async function update(fields: Parameters<typeof updateRoom>[2]): Promise<void> {
    setRoom(await updateRoom(session, room.id, fields));
    markRoomsChanged(session.deviceKey);
  }

  async function invite() {
    const made = await createRoomInvite(session, room.id);
    keepInvite(made);
    void reload();
    return made;
  }

  const goBy = (way: typeof leaveRoom) => async () => {
    await way(session, room.id);
    markRoomsChanged(session.deviceKey);
    onLeft();
  };

  return {
    openInvites,
    /** What the last invite says, until it is taken back. */
    inviteMessage: lastInvite && roomInviteMessage(room, lastInvite.token, lastInvite.expires_at),
    saveTexts: (texts: Pick<RoomDetail, "name" | "description">, onSaved: () => void) =>
      save("texts", "Could not save", async () => {
        await update(texts);
        onSaved();
      }),
    makePublic: (is_public: boolean) =>
      save("public", "Could not update", () => update({ is_public })),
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
        await revokeRoomInvite(session, room.id, inviteId);
        setRevoked((ids) => [...ids, inviteId]);
        // The message that shows may lead nowhere now: whose it was, the server doesn't tell.
        keepInvite(null);
        void reload();
      }),
    removeCollection: (collectionId: string) =>
      save(collectionId, "Could not remove", async () =>
        setRoom(await removeRoomCollection(session, room.id, collectionId)),
      ),
  };
}

export type RoomActions = ReturnType<typeof useRoomActions>;
