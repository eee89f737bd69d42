/*
 * Holds one seeded conversation as data, from the first idea of a trip to the hour the bus leaves.
 * A plain string is "writer: text"; an object is used where a message also has likes or replies,
 * or shows a find in place of text. Replies are written like the plain strings. The order of the
 * array is the order of the talk, so a new line belongs where it makes sense to its neighbours.
 */
import { ASHA } from "../accounts.seeds";
import type { SeededMessage } from "./rooms.seeds";

/** The private zone whose recording lies in this thread. */
const RECORDED_ZONE_ID = "zone-window-seat";

/**
 * Turned into JSON and used as the text of one of Kabir's messages, so it may hold only values
 * that survive JSON: a field set to undefined would vanish. The names are written out in full
 * here, unlike the short ones that mark the writers in the thread. The entries stand in rising
 * order of "at": 4, 11, 19.
 */
const RECORDING = {
  kind: "zone-recording",
  zone_id: RECORDED_ZONE_ID,
  messages: [
    { at: 4, name: "Kabir Sethi", text: "Loser carries the tent" },
    { at: 11, name: "Diya Menon", text: "don't look at the nose don't look at the nose" },
    { at: 19, name: "Asha Menon", text: "I looked at the nose" },
  ],
};

/** Longer than what the app loads at once, so that there is something to scroll back to. */
export const HAMPI_THREAD: SeededMessage[] = [
  "kabir: Long weekend. Hampi. Who's in?",
  "priya: In, if I may run up the hill",
  "dev: In, if nobody rushes the light",
  "diya: in, if asha pays",
  "asha: I'm in and I'm not paying.",
  "farhan: What do we eat?",
  "kabir: Everything. There's a place by the river with one table.",
  { by: "kabir", shows: "hampiOnFoot", likes: [ASHA, "priya", "dev"] },
  "arjun: How many steps is Matanga hill? Asking for a knee",
  "kabir: Few. High ones.",
  "arjun: The knee says thank you",
  "priya: Sunrise is at 6.04. We leave at 5.",
  "diya: that's not a time",
  "dev: I bring two rolls of film. So, 72 pictures, or 36 good ones.",
  "farhan: I bring the stove",
  "kabir: You can't light a stove in a temple",
  "farhan: Next to a temple",
  "asha: I bring paper, for everybody.",
  { by: "kabir", shows: "coracle", replies: ["diya: does it have seatbelts"], likes: [ASHA] },
  "priya: Can it sink?",
  "kabir: It's a basket. It has thought about it.",
  "arjun: Bus or car?",
  "kabir: My car leaves when I wake up",
  "asha: So, the bus.",
  "diya: window seat for me",
  "kabir: Mine. I have the maps.",
  "diya: we settle this like adults. staring contest",
  { by: "kabir", text: JSON.stringify(RECORDING), likes: ["priya", "farhan"] },
  "dev: I have never seen Kabir blink that fast",
  "diya: WINDOW SEAT",
  "farhan: Packing list: stove, salt, second salt",
  "priya: Rain on Saturday afternoon, thirty percent.",
  "asha: Then I paint the rain.",
  {
    by: "dev",
    text: "Whoever has my tripod: it's fine, bring it.",
    replies: ["kabir: It's in my car. It has always been in my car."],
  },
  "kabir: Bus leaves on Friday, 10.40 at night. Be there at 10.",
  "diya: so 10.39",
];
