import {
  deliverNotice,
  friendOpenFromMessage,
  onFriendPushOpen,
  onRoomPushOpen,
  onZonePushOpen,
  zoneOpenFromMessage,
} from "./notice-opens";

test.each([
  [
    { open: " battlezone ", tab: "fights", zone_id: " z1 " },
    { tab: "fights", zoneId: "z1" },
  ],
  [
    { open: "battlezone", tab: "profile", zone_id: "z1" },
    { tab: "profile", zoneId: "" },
  ],
  [{ open: "battlezone", tab: "games" }, null],
  [{ open: "Battlezone", tab: "fights" }, null],
  [undefined, null],
])("a notice with %j leads to %j of Vazuva Vive", (data, open) => {
  expect(zoneOpenFromMessage({ data })).toEqual(open);
});

test.each([
  [
    { open: "profile", user_id: " ", sender_id: "u2" },
    { kind: "profile", userId: "u2" },
  ],
  [
    { open: "profile", user_id: "u1", sender_id: "u2" },
    { kind: "profile", userId: "u1" },
  ],
  [{ open: "profile", user_id: 7 }, null],
  [
    { open: "friends", tab: "requests" },
    { kind: "friends", tab: "requests" },
  ],
  [
    { open: "friends", tab: "Requests" },
    { kind: "friends", tab: "friends" },
  ],
  [
    { open: "find", find_id: "f1" },
    { kind: "find", findId: "f1" },
  ],
  [{ open: "find" }, null],
  [{ open: "curatorix" }, { kind: "curatorix" }],
  [{ open: "room", room_id: "r1" }, null],
])("a notice with %j leads to %j", (data, open) => {
  expect(friendOpenFromMessage({ data })).toEqual(open);
});

test("notices wait for whoever opens them, the last one of each kind", () => {
  deliverNotice({ data: { room_id: "r1" } });
  deliverNotice({ data: { room_id: "r2" } });
  deliverNotice({ data: { open: "curatorix", room_id: "r3" } });
  deliverNotice({ data: { open: "battlezone", tab: "fights" } });
  deliverNotice({ data: { tab: "fights" } });

  const [first, second, friend, zone] = [jest.fn(), jest.fn(), jest.fn(), jest.fn()];
  const stopFirst = onRoomPushOpen(first);
  onFriendPushOpen(friend);
  onZonePushOpen(zone);
  expect([first, friend, zone].map(({ mock }) => mock.calls)).toEqual([
    [["r2"]],
    [[{ kind: "curatorix" }]],
    [[{ tab: "fights", zoneId: "" }]],
  ]);

  const stopSecond = onRoomPushOpen(second);
  stopFirst();
  deliverNotice({ data: { room_id: "r4" } });
  expect(second.mock.calls).toEqual([["r4"]]);
  stopSecond();
  deliverNotice({ data: { room_id: "r5" } });
  onRoomPushOpen(first);
  expect(first.mock.calls).toEqual([["r2"], ["r5"]]);
});
