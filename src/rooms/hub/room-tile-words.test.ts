import { readRoomListItem } from "../../services/rooms/room-records";
import { roomTileWords } from "./room-tile-words";

test.each([
  [
    { member_count: 1, role: "Owner" },
    { isHost: true, meta: "1 member • by You", state: "Yours", fact: "1 member" },
  ],
  [
    { member_count: 4, role: "owner", unseen_count: 250, owner_name: " Asha " },
    { meta: "4 members • by Asha", state: "New shares", fact: "250 new" },
  ],
  [
    { role: "member", child_count: 1 },
    { isHost: false, meta: "0 members", state: "Quiet", fact: "1 save" },
  ],
  [{ member_count: 2 }, { state: "Quiet", fact: "2 members" }],
  [{ latest_line: " Who brings rice? " }, { about: "Who brings rice?" }],
  [{ latest_line: '{"pasta":1}' }, { about: "", mark: "✦" }],
  [
    { description: "Slow walks", latest_line: "Sunday, then" },
    { about: "Slow walks", mark: "✨" },
  ],
])("the card of a room with %j says %j", (sent, words) => {
  expect(roomTileWords(readRoomListItem({ id: "r", ...sent }))).toMatchObject(words);
});
