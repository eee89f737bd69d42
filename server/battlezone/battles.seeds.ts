import { ASHA } from "../accounts.seeds";
import { DAY, HOUR, MINUTE, SECOND } from "../clock";

interface SeededBattle {
  id: string;
  fightType: string;
  challenger: string;
  opponent: string;
  /** How long after the world began; before it when below zero. */
  starts: number;
  minutes: number;
}

export const BATTLES: SeededBattle[] = [
  {
    id: "arjun-priya",
    fightType: "squat",
    challenger: "arjun",
    opponent: "priya",
    starts: -2 * MINUTE,
    minutes: 30,
  },
  {
    id: "sofia-asha",
    fightType: "jack",
    challenger: "sofia",
    opponent: ASHA,
    starts: 90 * SECOND,
    minutes: 2,
  },
  {
    id: "samuel-imran",
    fightType: "high_knees",
    challenger: "samuel",
    opponent: "imran",
    starts: DAY + 2 * HOUR,
    minutes: 15,
  },
  {
    id: "priya-sofia",
    fightType: "squat",
    challenger: "priya",
    opponent: "sofia",
    starts: DAY + HOUR,
    minutes: 15,
  },
  {
    id: "imran-greta",
    fightType: "lunge",
    challenger: "imran",
    opponent: "greta",
    starts: DAY,
    minutes: 30,
  },
  {
    id: "greta-samuel",
    fightType: "jack",
    challenger: "greta",
    opponent: "samuel",
    starts: -2 * MINUTE - 20 * SECOND,
    minutes: 2,
  },
  {
    id: "greta-priya",
    fightType: "lunge",
    challenger: "greta",
    opponent: "priya",
    starts: -5 * HOUR,
    minutes: 15,
  },
];

/** Who has raised how many volts on whom in the fight that is on when the world begins. */
export const RAISES: [raiser: string, fighter: string, volts: number][] = [
  ["kabir", "arjun", 6],
  ["diya", "priya", 9],
  ["ravi", "priya", 2],
];

/** What is called out in that fight, before the world began and then for as long as it lasts. */
export const CALLS: [by: string, text: string][] = [
  ["kabir", "Made it. What did I miss?"],
  ["diya", "Priya hasn't even looked up yet."],
  ["ravi", "Two squats and a pun. That's my limit."],
  ["meher", "Arjun's knees are better than my whole kitchen."],
  ["arjun", "Low and slow."],
  ["priya", "Low and fast."],
  ["hana", "My plants and I are watching."],
  ["kabir", "Heels, Arjun. Heels!"],
  ["omar", "My class says hello and counts along."],
  ["diya", "Count louder, Priya!"],
  ["tomas", "That is beautifully spaced, both of you."],
  ["anita", "I could sing something."],
  ["ravi", "Please don't."],
  ["lucia", "Whoever wins gets bread."],
  ["priya", "What kind of bread?"],
  ["lucia", "Sourdough. Obviously."],
  ["arjun", "Suddenly I am awake."],
  ["meher", "Is nobody going to drink water?"],
  ["jonas", "I'm turning this rhythm into a track."],
  ["hana", "The fern bets on Arjun."],
];
