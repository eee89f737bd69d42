/*
 * Holds the fighters that a world starts with and whom the seeded accounts follow. The list begins
 * with the crowd, whose numbers are drawn with dice made from their ids, and goes on with fighters
 * written out by hand. The roster works on a copy of it, and the communities are seeded by its
 * ids, so a fighter added here gets a community as well.
 */
import { ASHA, ZOYA } from "../accounts.seeds";
import { createDice } from "../dice";
import { CROWD } from "./crowd.seeds";

export interface SeededFighter {
  /**
   * The id of the user's account, by which the roster drops fighters whose account is gone.
   */
  id: string;
  occupation: string;
  location: string;
  description: string;
  /** Without those of the seeded battles, which count once they are over. */
  fights: number;
  /**
   * This and the next three are sums of reps over all fights, not bests. The table of lifts refers
   * to them by these names when a fight is counted, so rename them in both places.
   */
  squats: number;
  jacks: number;
  highKnees: number;
  lunges: number;
}

/** In the order in which they were verified. */
export const FIGHTERS: SeededFighter[] = [
  ...CROWD.map(([id, , occupation, location]) => {
    const dice = createDice(id);
    // Drawn first, because the sums below are multiples of it: 10 fights and a draw of 30 make 300
    // squats, and who has never fought has 0 of everything.
    const fights = dice(0, 40);
    return {
      id,
      occupation,
      location,
      description: "",
      fights,
      squats: fights * dice(15, 90),
      jacks: fights * dice(0, 60),
      highKnees: fights * dice(0, 80),
      lunges: fights * dice(0, 20),
    };
  }),
  {
    id: "priya",
    occupation: "Running coach",
    location: "Chennai",
    description: "I count out loud. You will hear me before you see me.",
    fights: 31,
    squats: 1240,
    jacks: 880,
    highKnees: 2110,
    lunges: 460,
  },
  {
    id: "arjun",
    occupation: "Physiotherapist",
    location: "Pune",
    description: "Low, slow and always one more than you.",
    fights: 44,
    squats: 3675,
    jacks: 420,
    highKnees: 610,
    lunges: 990,
  },
  {
    id: "greta",
    occupation: "",
    location: "Malmö",
    description: "Knits between the rounds.",
    fights: 5,
    squats: 212,
    jacks: 340,
    highKnees: 95,
    lunges: 60,
  },
  {
    id: "samuel",
    occupation: "Writes about street food",
    location: "Accra",
    description: "Every jumping jack earns a plate of waakye.",
    fights: 11,
    squats: 388,
    jacks: 1015,
    highKnees: 140,
    lunges: 75,
  },
  {
    id: ASHA,
    occupation: "Illustrator",
    location: "Bengaluru",
    description: "Sits all day, squats all evening.",
    fights: 9,
    squats: 431,
    jacks: 160,
    highKnees: 88,
    lunges: 0,
  },
  {
    id: "sofia",
    occupation: "Swimming teacher",
    location: "Gothenburg",
    description: "Land is harder than water.",
    fights: 16,
    squats: 702,
    jacks: 515,
    highKnees: 230,
    lunges: 310,
  },
  {
    id: "imran",
    occupation: "Mends bicycles",
    location: "Lahore",
    description: "Legs by Lahore's hills.",
    fights: 1,
    squats: 54,
    jacks: 0,
    highKnees: 0,
    lunges: 22,
  },
  {
    id: "ishita",
    occupation: "",
    location: "",
    description: "",
    fights: 0,
    squats: 20,
    jacks: 0,
    highKnees: 0,
    lunges: 0,
  },
];

/** Whom an account follows. Fights are shown to those who follow one of the two. */
export const FOLLOWS: Record<string, string[]> = {
  [ASHA]: ["arjun", "priya", "samuel"],
  [ZOYA]: ["greta"],
};
