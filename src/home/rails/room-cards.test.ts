/*
 * Checks which words a room's card falls back on, and which rooms are shown and searched for news.
 */
import { readRoomListItem } from "../../services/rooms/room-records";
import { roomCard, roomWithNews, shownRooms } from "./room-cards";

/**
 * The reader fills in the fields that a row leaves out, so each row names only what matters to it.
 */
const room = (fields: object) => readRoomListItem({ id: "r", role: "member", ...fields });

test.each([
  [{ latest_line: "See you at six", description: "Runners" }, "See you at six", "Private"],
  [{ latest_line: '{"zone_id": 4}', description: " Runners " }, "Zone recording", "Private"],
  [{ latest_line: '{"kind": 4}', description: " Runners " }, "Runners", "Private"],
  [{ latest_line: '{"kind": 4}', description: " ", is_public: true }, "Open the room", "Public"],
  [{ is_public: true, unseen_count: 1 }, "Open the room", "1 new"],
])("the card of %j", (fields, line, tag) => {
  expect(roomCard(room(fields))).toMatchObject({ line, tag });
});

// Room 1 isn't joined, and rooms 6 and 7 come after the first five, so the news of all three stays
// out.
test("five of the user's own rooms show, and only their news counts", () => {
  const rooms = Array.from({ length: 8 }, (_, i) =>
    room({ id: String(i), role: i === 1 ? "" : "member", unseen_count: i === 1 || i > 5 ? 3 : 0 }),
  );
  const shown = shownRooms(rooms);
  expect(shown.map(({ id }) => id)).toEqual(["0", "2", "3", "4", "5"]);
  expect(roomWithNews(shown)).toBeUndefined();
});
