import {
  acceptRoomFriendInvite,
  acceptRoomInvite,
  createRoomInvite,
  declineRoomFriendInvite,
  inviteFriendToRoom,
  listRoomFriendInvites,
  peekRoomInvite,
  revokeRoomInvite,
} from "../../services/rooms/room-invites-client";
import { getRoom, joinPublicRoom, transferRoom } from "../../services/rooms/rooms-client";
import { startServer } from "../../services/testing";
import {
  listRoomMembers,
  removeRoomMember,
  setRoomMemberRole,
  unbanRoomMember,
} from "./room-members-client";

const ROOM = "sketch-walks";

test("an invite opens its room until it is taken back", async () => {
  const { session, signIn } = startServer();
  const leo = signIn("leo@kiru.example");
  const { token } = await createRoomInvite(session, ROOM);
  expect(await peekRoomInvite(leo, token)).toMatchObject({ id: ROOM, role: "" });
  expect(await acceptRoomInvite(leo, token)).toMatchObject({ id: ROOM, role: "member" });

  const { invites } = await getRoom(session, ROOM);
  await revokeRoomInvite(session, ROOM, invites[0]?.id ?? "");
  await expect(peekRoomInvite(leo, token)).rejects.toMatchObject({ status: 410 });
});

test("friends invite each other", async () => {
  const { session, signIn } = startServer();
  const zoya = signIn("zoya@kiru.example");
  const invite = async () => {
    await inviteFriendToRoom(session, ROOM, "zoya");
    const invites = await listRoomFriendInvites(zoya);
    return invites.find(({ room_id }) => room_id === ROOM)?.id ?? "";
  };
  await declineRoomFriendInvite(zoya, await invite());
  await expect(getRoom(zoya, ROOM)).rejects.toMatchObject({ status: 403 });
  await acceptRoomFriendInvite(zoya, await invite());
  expect(await getRoom(zoya, ROOM)).toMatchObject({ role: "member" });
});

test("members rise, leave, come back and take over", async () => {
  const { session, signIn } = startServer();
  const zoya = signIn("zoya@kiru.example");
  const { items, next_cursor } = await listRoomMembers(session, ROOM);
  const more = await listRoomMembers(session, ROOM, next_cursor);
  expect(items).not.toContainEqual(more.items[0]);

  await joinPublicRoom(zoya, ROOM);
  const risen = await setRoomMemberRole(session, ROOM, "zoya", "admin");
  expect(risen.role).toBe("admin");
  await removeRoomMember(session, ROOM, "zoya");
  await expect(joinPublicRoom(zoya, ROOM)).rejects.toMatchObject({ status: 403 });
  await unbanRoomMember(session, ROOM, "zoya");
  await joinPublicRoom(zoya, ROOM);
  await transferRoom(session, ROOM, "zoya");
  expect(await getRoom(zoya, ROOM)).toMatchObject({ role: "owner" });
});
