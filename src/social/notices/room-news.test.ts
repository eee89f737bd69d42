/*
 * Checks how notices are folded into one entry per room, and what the entry takes from them when
 * fields are blank or repeated.
 */
import { groupRoomNotices } from "./room-news";

const notice = (id: string, told: object) => ({
  id,
  room_id: "r",
  room_name: "Sketch walks",
  kind: "post",
  read: false,
  created_at: "2026-03-01T10:00:00Z",
  ...told,
});

test("a room has one entry, which the newest of its notices decides", () => {
  // 12:00+01:00 is 11:00 UTC, so notice 2 beats 10:30Z although it isn't last in the list. The
  // second "3" is dropped as a repeat, and the empty time counts as 0.
  const notices = [
    notice("1", { read: true }),
    notice("2", { kind: "voice", created_at: "2026-03-01T12:00:00+01:00", room_name: "Walks" }),
    notice("3", { kind: "join", created_at: "2026-03-01T10:30:00Z" }),
    notice("3", { kind: "join" }),
    notice("4", { kind: "report", created_at: "" }),
  ];
  expect(groupRoomNotices(notices)).toEqual([
    {
      id: "r",
      roomId: "r",
      name: "Walks",
      kind: "voice",
      at: "2026-03-01T12:00:00+01:00",
      unreadIds: ["2", "3", "4"],
    },
  ]);
});

test("notices without a room stand alone, and a name can be missing", () => {
  // Notices 3 and 4 share room "r": 3 is newer but has no name, so the name comes from 4.
  const notices = [
    notice("1", { room_id: "" }),
    notice("2", { room_id: "", room_name: " " }),
    notice("3", { room_name: "" }),
    notice("4", { created_at: "" }),
  ];
  const entries = groupRoomNotices(notices).map(({ id, roomId, name }) => [id, roomId, name]);
  expect(entries).toEqual([
    ["1", "", "Sketch walks"],
    ["2", "", "Room"],
    ["r", "r", "Sketch walks"],
  ]);
});
