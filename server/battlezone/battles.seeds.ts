import { ASHA } from "../accounts.seeds";
import { DAY, HOUR, MINUTE } from "../clock";

export interface SeededBattle {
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
    starts: -3 * MINUTE,
    minutes: 10,
  },
  {
    id: "sofia-asha",
    fightType: "jack",
    challenger: "sofia",
    opponent: ASHA,
    starts: 3 * HOUR,
    minutes: 5,
  },
  {
    id: "samuel-imran",
    fightType: "high_knees",
    challenger: "samuel",
    opponent: "imran",
    starts: DAY + 2 * HOUR,
    minutes: 5,
  },
  {
    id: "greta-priya",
    fightType: "lunge",
    challenger: "greta",
    opponent: "priya",
    starts: -5 * HOUR,
    minutes: 3,
  },
  {
    id: "greta-sofia",
    fightType: "squat",
    challenger: "greta",
    opponent: "sofia",
    starts: -2 * HOUR,
    minutes: 5,
  },
];
