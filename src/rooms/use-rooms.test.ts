import { renderHook } from "@testing-library/react-native";
import { createRoom, deleteRoom } from "../services/rooms/rooms-client";
import { markRoomLeft, showRoom } from "../services/server-data/changes";
import { holdCalls, startServer } from "../services/testing";
import { pass } from "../ui/testing";
import { useRooms } from "./use-rooms";

test("a long list has a room as soon as it is made, and shows at once what is done to it", async () => {
  const { session } = startServer();
  const { deviceKey } = session;
  const { result } = renderHook(() => useRooms(session));
  await pass();
  const firstPage = result.current.items.length;
  result.current.loadMore();
  await pass();

  const made = createRoom(session, { name: "Rain", description: "", collections: [] });
  await pass();
  const names = () => result.current.items.map(({ name }) => name);
  expect(names()).toContain("Rain");
  expect(names().length).toBeGreaterThan(firstPage);

  const { id } = await made;
  const letGo = holdCalls("GET", "/api/v1/finds/rooms");
  showRoom(deviceKey, id, { name: "Hail" });
  await pass();
  expect(names()).toContain("Hail");

  void deleteRoom(session, id);
  await pass();
  markRoomLeft(deviceKey, id);
  await pass();
  expect(names()).not.toContain("Hail");
  letGo();
  await pass();
  expect(names()).not.toContain("Hail");
});
