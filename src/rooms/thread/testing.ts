/** Messages for tests and for the catalogue, from the afternoon of a Sunday. */
import type { RoomComment, RoomPost } from "../../services/rooms/room-records";

export const somePost = (changes: Partial<RoomPost> = {}): RoomPost => ({
  id: "post",
  author_id: "diya",
  author_name: "Diya Menon",
  body: "",
  mine: false,
  liked: false,
  like_count: 0,
  comment_count: 0,
  created_at: "2026-03-01T15:04:00",
  ...changes,
});

export const someReply = (changes: Partial<RoomComment> = {}): RoomComment => ({
  id: "reply",
  author_id: "dev",
  author_name: "Dev",
  body: "does it have seatbelts",
  mine: false,
  created_at: "2026-03-01T15:06:00",
  ...changes,
});

export const someFind: NonNullable<RoomPost["save"]> = {
  id: "coracle",
  title: "How a coracle is woven, and why it never sinks",
  image_url: "",
  topic: "Places",
  summary: "A round boat of bamboo and hide, turned by one paddle.",
  category: "Travel",
};
