/*
 * Tells three stories of one room: an invite by token, an invite between friends, and a member's
 * way from joining to owning it. The room's side acts with deviceKey and the guests with what
 * signIn gives them. Within each test the steps build on each other, so their order matters.
 */
import { startServer } from "../testing";
import {
  acceptRoomFriendInvite,
  acceptRoomInvite,
  createRoomInvite,
  declineRoomFriendInvite,
  inviteFriendToRoom,
  listRoomFriendInvites,
  peekRoomInvite,
  revokeRoomInvite,
} from "./room-invites-client";
import {
  listRoomMembers,
  removeRoomMember,
  setRoomMemberRole,
  unbanRoomMember,
} from "./room-members-client";
import { getRoom, joinPublicRoom, transferRoom } from "./rooms-client";

const ROOM = "sketch-walks";

test("an invite opens its room until it is taken back", async () => {
  const { baseUrl, deviceKey, controls } = startServer();
  const leo = controls.signIn("leo@kiru.example");
  const { token } = await createRoomInvite(baseUrl, deviceKey, ROOM);
  expect(await peekRoomInvite(baseUrl, leo, token)).toMatchObject({ id: ROOM, role: "" });
  expect(await acceptRoomInvite(baseUrl, leo, token)).toMatchObject({ id: ROOM, role: "member" });

  // The id to revoke comes from the room, as a new invite is read with its token and time only.
  const { invites } = await getRoom(baseUrl, deviceKey, ROOM);
  await revokeRoomInvite(baseUrl, deviceKey, ROOM, invites[0]?.id ?? "");
  await expect(peekRoomInvite(baseUrl, leo, token)).rejects.toMatchObject({ status: 410 });
});

test("friends invite each other", async () => {
  const { baseUrl, deviceKey, controls } = startServer();
  const zoya = controls.signIn("zoya@kiru.example");
  // Sends an invite and looks up its id on the receiving side. It runs twice, since the declined
  // invite is used up and accepting needs a new one.
  const invite = async () => {
    await inviteFriendToRoom(baseUrl, deviceKey, ROOM, "zoya");
    const invites = await listRoomFriendInvites(baseUrl, zoya);
    return invites.find(({ room_id }) => room_id === ROOM)?.id ?? "";
  };
  await declineRoomFriendInvite(baseUrl, zoya, await invite());
  // Expected after declining: the room stays closed to the invited friend.
  await expect(getRoom(baseUrl, zoya, ROOM)).rejects.toMatchObject({ status: 403 });
  await acceptRoomFriendInvite(baseUrl, zoya, await invite());
  expect(await getRoom(baseUrl, zoya, ROOM)).toMatchObject({ role: "member" });
});

test("members rise, leave, come back and take over", async () => {
  const { baseUrl, deviceKey, controls } = startServer();
  const zoya = controls.signIn("zoya@kiru.example");
  const { items, next_cursor } = await listRoomMembers(baseUrl, deviceKey, ROOM);
  const more = await listRoomMembers(baseUrl, deviceKey, ROOM, next_cursor);
  // Would fail if the cursor were ignored and the first page came twice.
  expect(items).not.toContainEqual(more.items[0]);

  await joinPublicRoom(baseUrl, zoya, ROOM);
  const risen = await setRoomMemberRole(baseUrl, deviceKey, ROOM, "zoya", "admin");
  expect(risen.role).toBe("admin");
  await removeRoomMember(baseUrl, deviceKey, ROOM, "zoya");
  // Removal also bans, so joining is refused with 403 until the ban is lifted; the join after that
  // is the same call and is expected to work.
  await expect(joinPublicRoom(baseUrl, zoya, ROOM)).rejects.toMatchObject({ status: 403 });
  await unbanRoomMember(baseUrl, deviceKey, ROOM, "zoya");
  await joinPublicRoom(baseUrl, zoya, ROOM);
  await transferRoom(baseUrl, deviceKey, ROOM, "zoya");
  expect(await getRoom(baseUrl, zoya, ROOM)).toMatchObject({ role: "owner" });
});
