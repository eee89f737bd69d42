/*
 * Runs the rooms clients against a server that each test starts for itself. Every test is one
 * story whose steps build on those before: a room must be joined before it is muted, and made
 * before its collections change. Between them they cover a visitor, somebody who joins several
 * rooms at once, and an owner.
 */
import { startServer } from "../testing";
import { joinPublicRooms, listInterestRooms } from "./interest-rooms";
import {
  addRoomCollection,
  listRoomCollectionItems,
  removeRoomCollection,
  removeRoomItem,
  updateRoomCollection,
} from "./room-collections-client";
import {
  createRoom,
  deleteRoom,
  discoverRooms,
  getRoom,
  joinPublicRoom,
  leaveRoom,
  listRooms,
  muteRoom,
  previewRoom,
  searchRooms,
  suggestRoom,
  updateRoom,
} from "./rooms-client";

test("a room is found, joined, muted and left", async () => {
  const { session, controls } = startServer("leo@kiru.example");
  const first = await listRooms(session);
  // The first page's cursor goes back as `before`; the room that opens the next page must not have
  // been on the first.
  const second = await listRooms(session, first.next_cursor);
  expect(first.items).not.toContainEqual(second.items[0]);

  // A blank role marks a room not yet joined. Search, discovery and preview must agree on the
  // whole record.
  const [room] = await searchRooms(session, "sketch walks");
  expect(room).toMatchObject({ id: "sketch-walks", role: "" });
  expect(await discoverRooms(session)).toContainEqual(room);
  expect(await previewRoom(session, "sketch-walks")).toEqual(room);

  await joinPublicRoom(session, "sketch-walks");
  expect(await muteRoom(session, "sketch-walks", true)).toMatchObject({ muted: true });
  await leaveRoom(session, "sketch-walks");
  // Who has left is refused with 403, as the room still exists; the deleted room further down
  // gives 404.
  await expect(getRoom(session, "sketch-walks")).rejects.toMatchObject({ status: 403 });

  // An empty search still sends `q`, rather than dropping it from the query.
  await searchRooms(session, "");
  expect(controls.requests().at(-1)?.query).toEqual({ q: "" });
});

test("interest rooms are joined together", async () => {
  const { session } = startServer("leo@kiru.example");
  // The comparison below holds only if none of the interest rooms has a role beforehand and the
  // list keeps its order after joining.
  const ids = (await listInterestRooms(session)).slice(0, 3).map(({ id }) => id);
  await joinPublicRooms(session, ids);
  const joined = (await listInterestRooms(session)).filter(({ role }) => role);
  expect(joined.map(({ id }) => id)).toEqual(ids);
});

test("a room is made of finds, changed and deleted by its owner", async () => {
  const { session } = startServer();
  const { name, find_ids } = await suggestRoom(session, "ferns");
  const ferns = { source_shelf: "Read", source_topic: "", find_ids };
  const made = await createRoom(session, {
    name,
    description: "",
    collections: [ferns],
  });
  const room = await updateRoom(session, made.id, { is_public: true });
  expect(room).toMatchObject({ name: "Ferns", is_public: true, role: "owner" });

  const collection = room.collections[0]?.id ?? "";
  const { items } = await listRoomCollectionItems(session, room.id, collection);
  expect(items).toHaveLength(find_ids.length);
  await removeRoomItem(session, room.id, collection, items[0]?.id ?? "");
  await updateRoomCollection(session, room.id, collection, "Fronds");
  const other = { source_shelf: "Recipes", source_topic: "Tea", find_ids: [] };
  await addRoomCollection(session, room.id, other);
  // One item was removed, so the renamed collection counts one less than the finds it was made of.
  // The added one comes second and takes its name from its topic, "Tea", not from its shelf.
  expect((await getRoom(session, room.id)).collections).toMatchObject([
    { name: "Fronds", item_count: find_ids.length - 1 },
    { name: "Tea", item_count: 0 },
  ]);
  const left = await removeRoomCollection(session, room.id, collection);
  expect(left.collections).toMatchObject([{ name: "Tea" }]);

  await deleteRoom(session, room.id);
  await expect(getRoom(session, room.id)).rejects.toMatchObject({ status: 404 });
});
