import { waitFor } from "@testing-library/react-native";
import { initialNotice, onNoticeOpened } from "../../platform/messaging";
import type { PushMessage } from "../../platform/messaging.types";
import { onRoomPushOpen } from "./notice-opens";
import { followTappedNotices } from "./tapped-notices";

jest.mock("../../platform/messaging", () => ({
  canReceivePush: () => true,
  initialNotice: jest.fn(),
  onNoticeOpened: jest.fn(() => () => {}),
}));

const noticeOf = (room_id: string): PushMessage => ({
  messageId: `of ${room_id}`,
  data: { room_id },
});

/** A start of the app, while the phone still holds these notices. */
function start(...waiting: PushMessage[]) {
  jest.mocked(initialNotice).mockImplementation(async () => waiting.shift() ?? null);
  return followTappedNotices();
}

test("each start follows the notice that it came from, and none is followed twice", async () => {
  const openRoom = jest.fn();
  onRoomPushOpen(openRoom);
  const stop = start(noticeOf("r1"));
  await waitFor(() => expect(openRoom).toHaveBeenCalledWith("r1"));
  jest.mocked(onNoticeOpened).mock.lastCall?.[0](noticeOf("r2"));
  stop();

  start(noticeOf("r2"), noticeOf("r3"));
  await waitFor(() => expect(openRoom).toHaveBeenCalledWith("r3"));
  expect(openRoom.mock.calls).toEqual([["r1"], ["r2"], ["r3"]]);
});
