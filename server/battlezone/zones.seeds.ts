import { HOUR, MINUTE } from "../clock";

export interface SeededZone {
  id: string;
  room: string;
  name: string;
  fightType: string;
  /** How long ago it was opened. */
  age: number;
  /** Who is inside. */
  people: string[];
}

/** The latest first. */
export const ZONES: SeededZone[] = [
  {
    id: "who-blinks-first",
    room: "quiz-night",
    name: "Who blinks first",
    fightType: "blink",
    age: 12 * MINUTE,
    people: ["ravi", "sofia"],
  },
  {
    id: "straight-faces",
    room: "sunday-kitchen",
    name: "Straight faces",
    fightType: "laugh",
    age: 3 * HOUR,
    people: [],
  },
];
