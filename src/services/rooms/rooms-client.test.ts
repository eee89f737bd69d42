import { listAllFinds } from "../finds/finds-client";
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
  const { baseUrl, deviceKey, controls } = startServer("leo@kiru.example");
  const first = await listRooms(baseUrl, deviceKey);
  const second = await listRooms(baseUrl, deviceKey, first.next_cursor);
  expect(first.items).not.toContainEqual(second.items[0]);

  const [room] = await searchRooms(baseUrl, deviceKey, "sketch walks");
  expect(room).toMatchObject({ id: "sketch-walks", role: "" });
  expect(await discoverRooms(baseUrl, deviceKey)).toContainEqual(room);
  expect(await previewRoom(baseUrl, deviceKey, "sketch-walks")).toEqual(room);

  await joinPublicRoom(baseUrl, deviceKey, "sketch-walks");
  expect(await muteRoom(baseUrl, deviceKey, "sketch-walks", true)).toMatchObject({ muted: true });
  await leaveRoom(baseUrl, deviceKey, "sketch-walks");
  await expect(getRoom(baseUrl, deviceKey, "sketch-walks")).rejects.toMatchObject({ status: 403 });

  await searchRooms(baseUrl, deviceKey, "");
  expect(controls.requests().at(-1)?.query).toEqual({ q: "" });
});

test("interest rooms are joined together", async () => {
  const { baseUrl, deviceKey } = startServer("leo@kiru.example");
  const ids = (await listInterestRooms(baseUrl, deviceKey)).slice(0, 3).map(({ id }) => id);
  await joinPublicRooms(baseUrl, deviceKey, ids);
  const joined = (await listInterestRooms(baseUrl, deviceKey)).filter(({ role }) => role);
  expect(joined.map(({ id }) => id)).toEqual(ids);
});

test("a room is made of finds, changed and deleted by its owner", async () => {
  const { baseUrl, deviceKey } = startServer();
  const { name, find_ids } = await suggestRoom(baseUrl, deviceKey, "ferns");
  const ferns = { source_shelf: "The fern book", source_topic: "", find_ids };
  const made = await createRoom(baseUrl, deviceKey, {
    name,
    description: "",
    collections: [ferns],
  });
  const room = await updateRoom(baseUrl, deviceKey, made.id, { is_public: true });
  expect(room).toMatchObject({ name: "Ferns", is_public: true, role: "owner" });

  const collection = room.collections[0]?.id ?? "";
  const { items } = await listRoomCollectionItems(baseUrl, deviceKey, room.id, collection);
  expect(items).toHaveLength(find_ids.length);
  await removeRoomItem(baseUrl, deviceKey, room.id, collection, items[0]?.id ?? "");
  await updateRoomCollection(baseUrl, deviceKey, room.id, collection, "Fronds");
  const [find] = await listAllFinds(baseUrl, deviceKey);
  const other = { source_shelf: find?.category ?? "", source_topic: "Tea", find_ids: [] };
  await addRoomCollection(baseUrl, deviceKey, room.id, other);
  expect((await getRoom(baseUrl, deviceKey, room.id)).collections).toMatchObject([
    { name: "Fronds", item_count: find_ids.length - 1 },
    { name: "Tea", item_count: 0 },
  ]);
  const left = await removeRoomCollection(baseUrl, deviceKey, room.id, collection);
  expect(left.collections).toMatchObject([{ name: "Tea" }]);

  await deleteRoom(baseUrl, deviceKey, room.id);
  await expect(getRoom(baseUrl, deviceKey, room.id)).rejects.toMatchObject({ status: 404 });
});
