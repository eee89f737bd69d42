import { act, renderHook } from "@testing-library/react-native";
import { createRoom, deleteRoom, joinPublicRoom, leaveRoom } from "../services/rooms/rooms-client";
import { markRoomLeft, showRoom } from "../services/server-data/changes";
import { holdCalls, keepServerInTime, startServer } from "../services/testing";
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

test("a room that was left stays so where reads are behind, and is listed again once it is joined again", async () => {
  const { session, controls } = startServer();
  keepServerInTime(controls);
  const { result } = renderHook(() => useRooms(session));
  await pass(1000);
  const id = "sunday-kitchen";
  const isListed = () => result.current.items.some((room) => room.id === id && room.role !== "");
  const leave = () =>
    act(async () => {
      await leaveRoom(session, id);
      markRoomLeft(session.deviceKey, id);
    });

  controls.behave({ lagMs: 3000 });
  await leave();
  await pass(1500);
  expect(isListed()).toBe(false);
  await act(() => joinPublicRoom(session, id));
  await pass(5000);
  for (let second = 0; second < 15; second += 1) {
    await pass(1000);
    expect(isListed()).toBe(true);
  }

  controls.behave({ lagMs: 8000 });
  await leave();
  for (let second = 0; second < 20; second += 1) {
    await pass(1000);
    expect(isListed()).toBe(false);
  }
});
