/*
 * Holds the rooms that a new world starts with, and the invites between friends that wait in it.
 * Everything is plain data: people, finds and pictures are given by name, and times as ages, not
 * dates, so the rooms look recent whenever the world starts. A message is either a line of author
 * and text or an object that can also carry likes, replies or a find. The tests check that each
 * member, author and find named here exists.
 */
import { ASHA, ZOYA } from "../accounts.seeds";
import { DAY, HOUR, MINUTE } from "../clock";
import type { SourceName } from "../finds/finds.seeds";
import { HAMPI_THREAD } from "./hampi-thread.seeds";
import { recordingOf } from "./recording-of";
import type { SeededMessage } from "./seeded-message";

export interface SeededRoom {
  /**
   * Paths and tests use this id as it stands. The tests also reach seeded posts through it:
   * sunday-kitchen-6 is the sixth message of that room, counted from the oldest, and they rely on
   * its single like. Putting a message in before it would move that number.
   */
  id: string;
  name: string;
  about: string;
  cover: string;
  /**
   * Left out, the room is private: only its members and those with an invite can open it or see
   * its preview.
   */
  isPublic?: boolean;
  isInterest?: boolean;
  owner: string;
  admins?: string[];
  /**
   * Everybody besides the owner and the admins, who aren't repeated here. "Sketch walks" names 20,
   * which makes 22 with its owner and one admin. That is more than one page of 20 members, and the
   * paging test needs it so.
   */
  members: string[];
  /** How long ago the last message came, and how much time lies between two. */
  latest: number;
  /**
   * Counted back from the last message. With six messages, a latest of 3 hours and a gap of 9,
   * "Sunday kitchen" has messages that are 48, 39, 30, 21, 12 and 3 hours old. Everybody looked in
   * 10 hours ago, so just the last one is new to them, except to its author.
   */
  gap: number;
  /** How long ago everybody last looked in; just now, unless said. */
  seen?: number;
  /** Oldest first. */
  messages: SeededMessage[];
  /** Finds of the owner that lie in the room, by theme. */
  collections?: Record<string, SourceName[]>;
}

/**
 * Where seen is given, it lies between latest and latest plus gap, which leaves exactly one unseen
 * message: in the Hampi room 50 minutes lie between 9 and 56. Changing one of the three numbers
 * can change that count. In the short form of a message the author ends at the first colon, as in
 * "asha: Sunday: Cubbon Park", where the second belongs to the text.
 */
export const ROOMS: SeededRoom[] = [
  {
    // The app's sample screens open this one.
    id: "room-joined",
    name: "Hampi, long weekend",
    about: "Two days, nine boulders, one bus.",
    cover: "boulders-0",
    owner: "kabir",
    members: [ASHA, "diya", "priya", "dev", "arjun", "farhan"],
    latest: 9 * MINUTE,
    gap: 47 * MINUTE,
    seen: 50 * MINUTE,
    messages: HAMPI_THREAD,
    collections: { "Where to go": ["hampiOnFoot", "coracle"], "If it rains": ["gokarna"] },
  },
  {
    id: "sketch-walks",
    name: "Sketch walks",
    about: "Every second Sunday: one street, one hour, any pen. Beginners draw the best trees.",
    cover: "desk-3",
    isPublic: true,
    owner: ASHA,
    admins: ["yuki"],
    members: [
      "meher",
      "tomas",
      "diya",
      "dev",
      "hana",
      "noor",
      "sofia",
      "ravi",
      "imran",
      "lucia",
      "anita",
      "omar",
      "greta",
      "samuel",
      "ishita",
      "priya",
      "jonas",
      "nila",
      "farhan",
      "arjun",
    ],
    latest: 2 * HOUR,
    gap: 5 * HOUR,
    messages: [
      "asha: Sunday: Cubbon Park, by the old library. Bring something to sit on.",
      "omar: I can only draw boxes.",
      { by: ASHA, text: "Buildings are boxes that stayed.", likes: ["omar", "greta", "yuki"] },
      { by: ASHA, shows: "gouacheSky", likes: ["hana", "dev"] },
      "greta: My tree looks like a broccoli with regrets",
      {
        by: "yuki",
        shows: "sameTree",
        replies: ["asha: This is why we go back to the same tree."],
      },
      "hana: Who took the picture of all the sketchbooks on the grass? I need it.",
      { by: "yuki", text: "Next time: the corner that the map forgot.", likes: [ASHA] },
    ],
    collections: {
      Drawing: ["gouacheSky", "sameTree", "brushPen"],
      "Places to sit": ["drawingCafe", "smallLibraries"],
    },
  },
  {
    id: "picture-book-people",
    name: "Picture book people",
    about: 'We read drafts aloud. Nobody says "nice".',
    cover: "books-0",
    owner: "leena",
    admins: [ASHA],
    members: ["noor", "tomas", "diya"],
    latest: 26 * MINUTE,
    gap: 3 * HOUR,
    seen: 2 * HOUR,
    messages: [
      "noor: Does the fern speak, or does she only think?",
      "asha: She sighs. It's a language.",
      { by: "leena", shows: "pictureBooksMove", likes: [ASHA, "noor"] },
      "tomas: If the title gets a long f, I'm in.",
      {
        by: "leena",
        text: "Pages 27 to 32 are nearly there. One window is missing.",
        likes: [ASHA],
      },
    ],
    collections: { "How others do it": ["pictureBooksMove", "redPen"] },
  },
  {
    id: "sunday-kitchen",
    name: "Sunday kitchen",
    about: "I cook, you cook, we compare burns.",
    cover: "bowl-0",
    isPublic: true,
    owner: "farhan",
    members: [ASHA, ZOYA, "lucia", "samuel", "kabir", "priya", "anita"],
    latest: 3 * HOUR,
    gap: 9 * HOUR,
    seen: 10 * HOUR,
    messages: [
      "lucia: The starter is called Bruno. He's three.",
      { by: "farhan", shows: "ragiDosa", likes: [ASHA, "priya", "anita"] },
      "asha: Made it without the chilli. Don't tell anyone.",
      {
        by: "lucia",
        shows: "focaccia",
        replies: ["farhan: Curry leaves?! Yes.", "asha: Dimples!"],
      },
      { by: "farhan", text: recordingOf("straight-faces") },
      { by: "farhan", text: "Theme for this week: things on toast.", likes: ["samuel"] },
    ],
    collections: { Weekdays: ["ragiDosa", "tomatoRice"], "When it rains": ["pepperRasam"] },
  },
  {
    id: "quiz-night",
    name: "Quiz night",
    about: "Thursdays at eight. Phones sleep in the fruit bowl.",
    cover: "radio-2",
    owner: "ravi",
    members: [ASHA, "kabir", "ishita", "sofia"],
    latest: 20 * HOUR,
    gap: 5 * HOUR,
    messages: [
      'ravi: We need a name. "Quizzard of Oz" was taken.',
      "asha: The Unread Messages",
      "kabir: Les Quizérables",
    ],
  },
  {
    id: "fern-clinic",
    name: "The fern clinic",
    about: "Show us the brown bits. No judging, some laughing.",
    cover: "plant-1",
    isPublic: true,
    owner: "hana",
    members: [ASHA, "greta", "nila", "meher", "sofia"],
    latest: 2 * DAY,
    gap: 11 * HOUR,
    messages: [
      "greta: It was green on Monday.",
      "hana: It's thirsty, and a little offended.",
      { by: "hana", shows: "repotFern", likes: [ASHA, "greta"] },
      "asha: Mine got a haircut and looks ten years younger.",
      "hana: Tell her that we noticed.",
    ],
    collections: { "First aid": ["repotFern", "fernsNoFlowers"] },
  },
  {
    id: "studio-4b",
    name: "Studio 4B",
    about: "Who took the long ruler?",
    cover: "pots-3",
    owner: "meher",
    members: [ASHA, "jonas", "yuki", "dev"],
    latest: 3 * DAY,
    gap: 7 * HOUR,
    messages: [
      { by: "jonas", shows: "radioSynth", likes: ["dev", ASHA] },
      "meher: The kiln is on. Please don't open it to look. Jonas.",
      "dev: The darkroom is a cupboard again.",
    ],
  },
  {
    id: "booth-three",
    name: "Booth 3",
    about: "Glossaries, throat tea, and who has the good headset.",
    cover: "coffee-4",
    owner: ZOYA,
    members: ["noor", "sofia"],
    latest: 50 * MINUTE,
    gap: 4 * HOUR,
    seen: HOUR,
    messages: [
      { by: ZOYA, shows: "falseFriends", likes: ["noor"] },
      'sofia: "Eventually" got me again. In front of a minister.',
      "noor: Tea is in the blue flask. Ginger, not tea.",
    ],
  },
  {
    id: "party-plans",
    name: "Amma's sixtieth, shh",
    about: "She reads over shoulders. Careful.",
    cover: "cake-2",
    owner: "diya",
    members: ["farhan", "anita"],
    latest: 5 * HOUR,
    gap: 2 * HOUR,
    messages: [
      "anita: The choir is in. We practise in a stairwell.",
      { by: "diya", shows: "mangoCake", likes: ["farhan"] },
    ],
  },
  {
    id: "two-libraries",
    name: "Two libraries, one bicycle",
    about: "What we read, and where we sat.",
    cover: "books-3",
    owner: "noor",
    members: ["leena", "omar"],
    latest: 30 * HOUR,
    gap: 20 * HOUR,
    messages: [{ by: "noor", shows: "smallLibraries", likes: ["leena"] }],
  },
  {
    id: "slow-bicycles",
    name: "Slow bicycles",
    about: "We stop for mangoes, dogs and views.",
    cover: "bicycle-4",
    isPublic: true,
    owner: "imran",
    members: ["priya", "omar", "tomas"],
    latest: 6 * HOUR,
    gap: 13 * HOUR,
    messages: [
      { by: "imran", shows: "squeakyCrank", likes: ["omar"] },
      "omar: It was the bell. It's always the bell.",
    ],
  },
];

/**
 * An invite to one person by name, unlike the invites with a token, which let in whoever holds
 * them.
 */
interface SeededFriendInvite {
  room_id: string;
  from: string;
  to: string;
  /**
   * How long ago it was sent, in milliseconds like the other ages.
   */
  age: number;
}

/**
 * Both rooms are private and neither invited person is a member yet, so the invite is what opens
 * the room to them. Adding one of them to the members above would leave an invite to a room that
 * they are in already. Each comes from the room's owner.
 */
export const FRIEND_INVITES: SeededFriendInvite[] = [
  { room_id: "party-plans", from: "diya", to: ASHA, age: 55 * MINUTE },
  { room_id: "two-libraries", from: "noor", to: ZOYA, age: 5 * HOUR },
];
