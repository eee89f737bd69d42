import { friendItem, inviteItem, noticeItems, roomItem } from "./notice-item";
import { noticeAction, noticeHeading, noticeTitle } from "./notice-words";

const AT = "2026-03-01T10:00:00Z";

const INVITE = { id: "i", room_id: "r", room_name: "", inviter_name: "", created_at: AT };
const NOTICE = {
  id: "42",
  kind: "accept",
  actor_name: "Diya",
  actor_id: "diya",
  shelf_name: "",
  find_id: "",
  share_id: "",
  friendship_id: "",
  read: true,
  created_at: AT,
};
const NEWS = { id: "r", roomId: "r", name: "Walks", kind: "post", at: AT, unreadIds: [] };

const invite = (told: object) => inviteItem({ ...INVITE, ...told });

const friend = (kind: string, told: object = {}) => friendItem({ ...NOTICE, kind, ...told });

const room = (kind: string, unread: number, lastLine?: string) => {
  const unreadIds = Array.from({ length: unread }, (_, number) => String(number));
  return roomItem({ ...NEWS, kind, unreadIds }, lastLine);
};

test.each([
  [
    invite({ room_name: " Party ", inviter_name: "Diya" }),
    "Invite | You're invited to Party | Diya invited you | Accept & join",
    "Party. Diya invited you",
  ],
  [
    invite({}),
    "Invite | You're invited to Room | A friend invited you | Accept & join",
    "Room. A friend invited you",
  ],
  [
    friend("request", { actor_name: " ", read: false }),
    "Friend request | Friend sent a friend request |  | View request",
    "Friend. 1 new. sent a friend request",
  ],
  [
    friend("accept"),
    "Friend | Diya accepted your request |  | See friend",
    "Diya. accepted your request",
  ],
  [
    friend("share", { shelf_name: " Places " }),
    "Share | Diya sent you a shelf | Places | View",
    "Diya. sent you a shelf",
  ],
  [
    friend("share", { shelf_name: "Places", find_id: "f" }),
    "Share | Diya sent you a save |  | View",
    "Diya. sent you a save",
  ],
  [friend("wave"), "Archived Note | Diya |  | View note", "Diya. wave"],
  [
    room("post", 2),
    "New note | Walks has 2 new updates | New message | View update",
    "Walks. 2 new. New message",
  ],
  [
    room("comment", 1, "Asha: See you."),
    "New note | Walks has 1 new update | Asha: See you | View update",
    "Walks. 1 new. Asha: See you",
  ],
  [
    room("join", 150, "Well..."),
    "New note | Walks has 150 new updates | Well... | View update",
    "Walks. 99+ new. Well...",
  ],
  [
    room(" Voice", 0),
    "Room activity | New activity in Walks | New activity in this room | Listen in",
    "Walks. New activity in this room",
  ],
  [
    room("share", 0),
    "Archived Note | Walks | Sent you a save | View note",
    "Walks. Sent you a save",
  ],
  [room("", 0), "Archived Note | Walks | Update | View note", "Walks. Update"],
])("a card says what has happened: %#", (item, words, label) => {
  const title = noticeTitle(item).join("");
  expect([noticeHeading(item), title, item.detail, noticeAction(item)].join(" | ")).toBe(words);
  expect(item.label).toBe(label);
});

test("the newest stands first and what has no time last, else invites before friends and rooms", () => {
  const items = noticeItems({
    invites: [{ ...INVITE, id: "timeless", created_at: "" }, INVITE],
    ofFriends: [NOTICE, { ...NOTICE, id: "new", created_at: "2026-03-01T12:00:00+01:00" }],
    rooms: [NEWS],
  });
  const ids = items.map(({ id }) => id);
  expect(ids).toEqual(["friend:new", "invite:i", "friend:42", "r", "invite:timeless"]);
});
