import { waitFor } from "@testing-library/react-native";
import { NativeModules, PermissionsAndroid } from "react-native";
import { canReceivePush, pushToken } from "../../platform/messaging";
import type { PushMessage } from "../../platform/messaging.types";
import type { createListeners } from "../../platform/store";
import { pushSession, setRoomPushUserId } from "../../services/finds/push-session";
import { endSession } from "../../services/http/ended-sessions";
import { createRoom, getRoom } from "../../services/rooms/rooms-client";
import { serverData } from "../../services/server-data/server-data";
import { startServer } from "../../services/testing";
import { pass } from "../../ui/testing";
import { registerRoomPush } from "./room-push";

jest.mock("../../platform/messaging", () => {
  const { createListeners } = jest.requireActual("../../platform/store");
  const [tokens, messages] = [createListeners(), createListeners()];
  return {
    ...{ tokens, messages },
    canReceivePush: jest.fn(() => true),
    pushToken: jest.fn(async () => " phone-1 "),
    onPushToken: tokens.subscribe,
    onPushMessage: messages.subscribe,
  };
});
const { tokens, messages } = jest.requireMock<{
  tokens: ReturnType<typeof createListeners<string>>;
  messages: ReturnType<typeof createListeners<PushMessage>>;
}>("../../platform/messaging");

const ask = jest.spyOn(PermissionsAndroid, "request").mockResolvedValue("denied");
const showRoomNotice = jest.fn();

beforeEach(() => {
  NativeModules.AppConfig = { showRoomNotice };
  showRoomNotice.mockClear();
});

/** A phone that is registered; `posted` are the tokens that the server was told. */
async function register() {
  const { session, controls } = startServer();
  await registerRoomPush(session);
  const posted = () => controls.requests().map(({ path, body }) => ({ path, body }));
  return { session, posted };
}
const post = (token: string) => ({ path: "/api/v1/finds/rooms/push-token", body: { token } });

test("a phone that registers again hears each message once", async () => {
  const { session, posted } = await register();
  await Promise.all([registerRoomPush(session), registerRoomPush(session)]);
  expect(posted()).toEqual([post("phone-1"), post("phone-1"), post("phone-1")]);
  expect(ask).toHaveBeenCalledWith("android.permission.POST_NOTIFICATIONS");

  messages.tell({ notification: { title: "Diya" } });
  expect(showRoomNotice.mock.calls).toEqual([["Diya", "", ""]]);

  tokens.tell(" ");
  tokens.tell(" phone-2 ");
  expect(pushSession.token).toBe("phone-2");
  await waitFor(() => expect(posted().at(-1)).toEqual(post("phone-2")));
});

test.each([
  [
    { open: "battlezone", tab: "fights", zone_id: "z 1" },
    "Fight started",
    "kiru://zone/fights/z%201",
  ],
  [{ open: "battlezone", tab: "profile" }, "Challenge", "kiru://zone/profile"],
  [{ open: "friends", tab: "requests" }, "Friends", "kiru://friends/requests"],
  [{ open: "profile", user_id: "u1" }, "Friends", "kiru://friends/user/u1"],
  [{ open: "find", find_id: "f1" }, "Friends", "kiru://find/f1"],
  [{ open: "curatorix" }, "Friends", "kiru://curatorix"],
  [{ room_id: " r1 " }, "Room", "r1"],
  [{}, "Room", ""],
])("a message with %j and no title shows as %j and leads to %j", async (data, title, link) => {
  await register();
  messages.tell({ data, notification: { body: " Come! " } });
  expect(showRoomNotice.mock.calls).toEqual([[title, "Come!", link]]);
});

test.each([
  [{ room_id: "r1" }, ["rooms", "notices"]],
  [{ open: "friends", tab: "requests" }, ["friend requests", "notices"]],
  [{ open: "curatorix" }, ["friend shares", "notices"]],
  [{ open: "battlezone", tab: "profile" }, ["bookings"]],
  [{}, []],
])("a message with %j makes old what shows of %j", async (data, topics) => {
  const { session } = await register();
  const all = ["rooms", "friend requests", "friend shares", "bookings", "notices"];
  for (const topic of all) serverData.setQueryData([session.deviceKey, topic], []);
  messages.tell({ data, notification: { title: "Diya" } });
  const isOld = (topic: string) =>
    serverData.getQueryState([session.deviceKey, topic])?.isInvalidated;
  expect(all.filter(isOld)).toEqual(topics);
});

test("nobody is told of their own doings, nor of nothing", async () => {
  await register();
  setRoomPushUserId("u1");
  messages.tell({ data: { sender_id: " u1 " }, notification: { title: "Asha" } });
  messages.tell({ data: { room_id: "r1" }, notification: { title: " ", body: "" } });
  messages.tell({ data: { room_id: "r1" } });
  expect(showRoomNotice).not.toHaveBeenCalled();
});

test("who has signed out is neither told of anything nor registered any more", async () => {
  const { session, posted } = await register();
  endSession(session);
  messages.tell({ data: { room_id: "r1" }, notification: { title: "Diya" } });
  tokens.tell("phone-3");
  await registerRoomPush(session);
  expect([showRoomNotice.mock.calls, posted()]).toEqual([[], [post("phone-1")]]);
});

test("a phone without a network is registered once there is one", async () => {
  jest.mocked(pushToken).mockRejectedValueOnce(new Error("SERVICE_NOT_AVAILABLE"));
  const { session, controls } = startServer();
  controls.answerNext({ path: "/api/v1/finds/rooms/push-token", status: 503 });
  const registered = registerRoomPush(session);
  await pass(5000);
  await pass(30_000);
  await registered;
  expect(controls.requests().map(({ status }) => status)).toEqual([503, 204]);
});

test("who registers again while the server can't answer is registered by one loop", async () => {
  const { session, controls } = startServer();
  controls.answerNext({ path: "/api/v1/finds/rooms/push-token", status: 503, times: 3 });
  const registered = [1, 2, 3].map(() => registerRoomPush(session));
  await pass(5000);
  await pass(30_000);
  await Promise.all(registered);
  expect(controls.requests().map(({ status }) => status)).toEqual([503, 503, 503, 204]);
});

test("without a way to be reached the phone isn't registered", async () => {
  jest.mocked(pushToken).mockResolvedValueOnce(" ");
  expect((await register()).posted()).toEqual([]);
  jest.mocked(canReceivePush).mockReturnValueOnce(false);
  expect((await register()).posted()).toEqual([]);
});

test("what a message has just told of isn't missing for a server whose reads are behind", async () => {
  const { session, controls, signIn } = startServer();
  await registerRoomPush(session);
  controls.behave({ lagMs: 2000 });
  const room = { name: "Rain on tin roofs", description: "", collections: [] };
  const { id } = await createRoom(signIn("asha@kiru.example"), room);
  await expect(getRoom(session, id)).rejects.toMatchObject({ status: 404 });
  messages.tell({ data: { room_id: id } });
  const read = getRoom(session, id);
  for (const _ of [1, 2, 3]) await pass(1000);
  expect((await read).name).toBe(room.name);
});
