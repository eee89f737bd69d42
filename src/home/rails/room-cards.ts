/*
 * Chooses the rooms for home and turns each into the fields of a rail card. `roomWithNews`
 * searches the list it is given, so callers pass it the result of `shownRooms` to keep the
 * highlight among the visible cards.
 */
import blink from "../../assets/games/cards/blink.jpg";
import room from "../../assets/places/cover.jpg";
import { displayLine } from "../../services/rooms/display-line";
import type { RoomListItem } from "../../services/rooms/room-records";
import { joinedOf } from "../../services/rooms/room-roles";

const MOST = 5;

/**
 * Joined rooms are picked before the cut, so a room that isn't joined takes up no place.
 */
export const shownRooms = (rooms: RoomListItem[]): RoomListItem[] => joinedOf(rooms).slice(0, MOST);

export const roomWithNews = (shown: RoomListItem[]): RoomListItem | undefined =>
  shown.find(({ unseen_count }) => unseen_count > 0);

function roomTag({ unseen_count, is_public }: RoomListItem): string {
  if (unseen_count > 0) return `${unseen_count} new`;
  return is_public ? "Public" : "Private";
}

/**
 * `||` lets an empty text fall through: a description of " " is trimmed to "" and gives "Open the
 * room".
 */
export const roomCard = (item: RoomListItem) => ({
  id: item.id,
  label: item.name,
  line: displayLine(item.latest_line) || item.description.trim() || "Open the room",
  tag: roomTag(item),
  image: room,
  imageUrl: item.cover_image_url.trim(),
});

export const QUICK_GAME = {
  id: "quick-game",
  label: "Quick game",
  line: "Start a private game",
  tag: "Private",
  image: blink,
  accessibilityLabel: "Start a quick game",
};
