import {
  type FriendOpen,
  findOpenAppLink,
  friendOpenAppLink,
  friendProfileAppLink,
  friendsOpenAppLink,
  roomOpenAppLink,
  zoneOpenAppLink,
} from "./app-links";
import {
  friendPushOpenFromUrl,
  roomIdFromOpenUrl,
  zoneOpenFromUrl,
  zoneTabFromOpenUrl,
} from "./link-opens";

const friends = { kind: "friends", tab: "friends" };
const requests = { kind: "friends", tab: "requests" };
const curatorix = { kind: "curatorix" };

test.each([
  ["kiru://zone/FIGHTS", { tab: "fights", zoneId: "" }],
  ["kiru://zone/fights/?from=push", { tab: "fights", zoneId: "" }],
  [" Kiru://Zone/fights/z%201/more ", { tab: "fights", zoneId: "z 1" }],
  ["kiru://zone/profile#top", { tab: "profile", zoneId: "" }],
  ["kiru://zone/fightsx", null],
  ["kiru://zone", null],
  ["see kiru://zone/fights", null],
])("%j leads to %j of Vazuva Vive", (url, open) => {
  expect(zoneOpenFromUrl(url)).toEqual(open);
  expect(zoneTabFromOpenUrl(url)).toBe(open?.tab ?? "");
});

test.each([
  ["kiru://room/r%2F1/posts", "r/1"],
  ["KIRU://ROOM/100%?x", "100%"],
  ["kiru://room/%20", ""],
  ["kiru://rooms/1", ""],
])("%j leads to the room %j", (url, roomId) => {
  expect(roomIdFromOpenUrl(url)).toBe(roomId);
});

test.each([
  ["kiru://friends/user/asha%2F1?x", { kind: "profile", userId: "asha/1" }],
  ["kiru://friends/user/%20", null],
  ["KIRU://FRIENDS/REQUESTS?from=push", requests],
  ["kiru://friends", friends],
  ["kiru://friends/others", friends],
  ["kiru://friendship", null],
  ["kiru://find/f1", { kind: "find", findId: "f1" }],
  ["kiru://find/%20", null],
  ["kiru://curatorix/", curatorix],
  ["kiru://curatorixes", null],
  ["https://kiru.example/find/f1", null],
])("%j leads to %j", (url, open) => {
  expect(friendPushOpenFromUrl(url)).toEqual(open);
});

const ID = "a/b ü?%#";

/** One of each kind. */
const FRIEND_OPENS: { [Kind in FriendOpen["kind"]]: FriendOpen & { kind: Kind } } = {
  profile: { kind: "profile", userId: ID },
  friends: { kind: "friends", tab: "requests" },
  find: { kind: "find", findId: ID },
  curatorix: { kind: "curatorix" },
};

test.each(Object.values(FRIEND_OPENS))("the link to %j leads back there", (open) => {
  expect(friendPushOpenFromUrl(friendOpenAppLink(open))).toEqual(open);
});

test("every other link leads back to what it was made from", () => {
  expect(zoneOpenFromUrl(zoneOpenAppLink("fights", ` ${ID} `))).toEqual({
    tab: "fights",
    zoneId: ID,
  });
  expect(zoneOpenAppLink("fights", " ")).toBe("kiru://zone/fights");
  expect(zoneOpenAppLink()).toBe("kiru://zone/profile");
  expect(roomIdFromOpenUrl(roomOpenAppLink(` ${ID} `))).toBe(ID);
  expect(friendPushOpenFromUrl(friendsOpenAppLink("search"))).toEqual(friends);
  expect([roomOpenAppLink(" "), findOpenAppLink(""), friendProfileAppLink("")]).toEqual([
    "",
    "",
    "",
  ]);
});
