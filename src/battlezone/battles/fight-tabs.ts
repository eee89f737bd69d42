import { nextSevenDays } from "../../words/local-days";
import type { FightWindow } from "./fight-window";

interface FightTab {
  id: FightWindow;
  label: string;
  /** When there is no fight in it. */
  empty: { title: string; cue: string };
}

/** The parts of the list of fights: what is on, the last hours, and the days to come. */
export const fightTabs = (today: Date): FightTab[] => [
  {
    id: "live",
    label: "Live",
    empty: {
      title: "No fight is open",
      cue: "An accepted fight stays here. Anyone can enter.",
    },
  },
  {
    id: "recent",
    label: "6 hours",
    empty: {
      title: "Nothing in the last 6 hours",
      cue: "Fights that started or ended in the last 6 hours show here.",
    },
  },
  ...nextSevenDays(today).map(({ date, label }): FightTab => {
    const isNear = label === "Today" || label === "Tomorrow";
    const day = isNear ? label.toLowerCase() : `on ${label}`;
    return {
      id: `day:${date}`,
      label,
      empty: { title: `Nothing ${day}`, cue: `Fights that start ${day} show here.` },
    };
  }),
];
