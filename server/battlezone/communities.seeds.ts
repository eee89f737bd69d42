import { ASHA, ZOYA } from "../accounts.seeds";
import { CLIP } from "./zones/replay";

export interface SeededPost {
  by: string;
  text: string;
  link?: string;
  /** The name of a picture, or an address. */
  picture?: string;
  /** Of a fight: where its video lies, "" while that is on the way. */
  recording?: string;
}

/** The fighter whose community is large: a diary of many days, and more members than a page holds. */
export const DIARIST = "arjun";
export const DIARY_DAYS = 72;
export const DIARY: string[] = [
  "Knees fine, stairs suspicious.",
  "Did the last ten for a patient who can't yet.",
  "Rain. Squatted under the awning with two strangers and a dog.",
  "Slow ones today. Slower than you think.",
  "My nephew counted. He skips fourteen.",
  "Heels stayed down all the way. Small party.",
  "Tired, so only half. Half is not nothing.",
  "Somebody asked if I had dropped something.",
  "New shoes. Same legs.",
  "Between two trains, on platform three.",
  "Breathing out on the way up. It does help.",
  "Lost count at ninety and began again. Never again.",
  "With a sack of rice. Don't tell my patients.",
];

/** Posts of the other communities, the oldest first. Fighters without any have an empty one. */
export const POSTS: Record<string, SeededPost[]> = {
  priya: [
    {
      by: "priya",
      text: "Who runs before the sun does? Marina Beach, tomorrow, the usual lamp post.",
    },
    { by: "diya", text: "The sun and I have an agreement. See you at eight." },
    { by: "kabir", text: "Found the lamp post. Found it closed.", picture: "sea-2-wide" },
    { by: "diya", text: "It was open at eight.", picture: "sea-2-tall" },
    { by: "priya", text: "Squats against Sofia.", recording: CLIP },
    { by: "priya", text: "Squats against Imran.", recording: CLIP },
    { by: "priya", text: "High knees against Samuel.", recording: "" },
  ],
  [ASHA]: [
    { by: ASHA, text: "I drew everybody who fought me. You all look better than you felt." },
    { by: "sofia", text: "Frame mine. Then fight me again." },
    {
      by: ASHA,
      text: "Warm-up that fits beside a desk.",
      link: "https://kiru.example/warm-up-beside-a-desk",
    },
    { by: "priya", text: "Asha, your jumping jacks have style. Your landing has neighbours." },
  ],
  greta: [{ by: "greta", text: "Sock two has a heel. So do my squats, finally." }],
};

/** Who has joined which community. With the diarist are all those whom only fighters know, too. */
export const MEMBERS: Record<string, string[]> = {
  [DIARIST]: ["kabir", "ravi", "meher", "hana", "omar", "tomas", ASHA],
  priya: ["diya", "kabir", ASHA],
  [ASHA]: ["sofia", "priya", "diya", "tomas"],
  greta: [ZOYA, "hana"],
};
