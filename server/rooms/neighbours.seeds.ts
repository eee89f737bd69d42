/*
 * Data for a room life that goes on by itself: visits at set times, and stock replies. A reply is
 * chosen by the number of posts in the room: with 7 posts, 7 % 5 is 2, so the third one is used.
 */
import { MINUTE } from "../clock";
import type { SourceName } from "../finds/finds.seeds";

/**
 * "room" has to be the id of a room and "by" one of its members when the time comes, or the visit
 * is silently dropped. Without "text", the post has an empty one and just shows its find.
 */
interface SeededVisit {
  after: number;
  room: string;
  by: string;
  text?: string;
  shows?: SourceName;
}

/** What people bring into the rooms, by the time that has passed since the server started. */
export const VISITS: SeededVisit[] = [
  { after: MINUTE, room: "room-joined", by: "farhan", text: "Third salt. Just in case." },
  {
    after: 3 * MINUTE,
    room: "picture-book-people",
    by: "noor",
    text: "Read it to a six-year-old. She asked for the fern's phone number.",
  },
  { after: 5 * MINUTE, room: "room-joined", by: "kabir", shows: "savandurga" },
  { after: 8 * MINUTE, room: "sketch-walks", by: "omar", text: "I drew a circle today." },
  { after: 12 * MINUTE, room: "room-joined", by: "diya", text: "packed. one bag. (three bags)" },
  { after: 17 * MINUTE, room: "sunday-kitchen", by: "farhan", shows: "pepperRasam" },
  {
    after: 25 * MINUTE,
    room: "booth-three",
    by: "noor",
    text: "Room changed to 4. The name stays.",
  },
  {
    after: 40 * MINUTE,
    room: "room-joined",
    by: "priya",
    text: "Forecast says dry. I don't trust it.",
  },
];

/** Replies that fit whatever somebody has posted. */
export const ANSWERS = [
  "Yes. A hundred times yes.",
  "Now I'm curious. Tell us more.",
  "Saving this for Sunday.",
  "Ha! Same here.",
  "You always find the good ones.",
];
