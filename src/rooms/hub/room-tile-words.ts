import { displayLine } from "../../services/rooms/display-line";
import type { RoomListItem } from "../../services/rooms/room-records";
import { ownsRoom } from "../../services/rooms/room-roles";
import { countOf } from "../../words/count-of";
import { roomTopicChrome } from "./room-topic";

/** What the card of a room says. */
export function roomTileWords(room: RoomListItem) {
  const { name, description, owner_name, unseen_count } = room;
  const line = displayLine(room.latest_line);
  const isHost = hosts(room);
  const owner = owner_name.trim() || (isHost ? "You" : "");
  const members = countOf(room.member_count, "member");
  return {
    isHost,
    mark: roomTopicChrome([name, description, line, owner_name].filter(Boolean).join(" ")),
    meta: owner ? `${members} • by ${owner}` : members,
    about: description.trim() || line,
    hasNews: unseen_count > 0,
    ...stateOf(room, members),
  };
}

const hosts = ({ role }: RoomListItem) => ownsRoom(role.trim().toLowerCase());

/** How things are in the room, and a number that goes with it. */
function stateOf(room: RoomListItem, members: string): { state: string; fact: string } {
  const { unseen_count, child_count } = room;
  if (unseen_count > 0) return { state: "New shares", fact: `${unseen_count} new` };
  if (hosts(room)) return { state: "Yours", fact: members };
  return { state: "Quiet", fact: child_count > 0 ? countOf(child_count, "save") : members };
}
