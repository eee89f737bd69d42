/*
 * Turns battles and fighters into plain card objects. One function of each pair picks at most five
 * entries, the other maps a single entry to its texts and cover. Both lists filter first, which
 * makes a new array, so the sort and the reversal leave the caller's array in its old order.
 */
import type { Battle } from "../../battlezone/core/clients/battles-client";
import type { Fighter } from "../../battlezone/core/clients/fighters-client";
import { fightLabel } from "../../battlezone/core/lifts";
import { countOf } from "../../words/count-of";
import { isolated } from "../../words/isolated";
import { battleMark, fightersMark } from "./marks";

const MOST = 5;

/** The latest start first. A fight without a time keeps its place. */
function laterFirst(one: Battle, other: Battle): number {
  if (!one.starts_at || !other.starts_at || one.starts_at === other.starts_at) return 0;
  // A negative result puts `one` in front, so the later start leads.
  return one.starts_at > other.starts_at ? -1 : 1;
}

export const openFights = (battles: Battle[]): Battle[] =>
  battles
    .filter(({ status }) => status !== "ended")
    .sort(laterFirst)
    .slice(0, MOST);

/** The newest fighters; the server's list ends with them. */
export const otherFighters = (fighters: Fighter[]): Fighter[] =>
  fighters
    .filter(({ is_you }) => !is_you)
    .reverse()
    .slice(0, MOST);

export function fightCard({ id, fight_type, challenger_name, opponent_name }: Battle) {
  const label = `${isolated(challenger_name)} vs ${isolated(opponent_name)}`;
  const line = fightLabel(fight_type);
  return {
    id,
    label,
    line,
    tag: "Open",
    coverXml: battleMark,
    accessibilityLabel: `${label}, ${line}`,
  };
}

/**
 * Blank texts fall through after trimming: an occupation of two spaces and the location " Pune "
 * give the line "Pune".
 */
export const fighterCard = ({ user_id, name, occupation, location, fights }: Fighter) => ({
  id: user_id,
  label: name || "Fighter",
  line: occupation.trim() || location.trim() || "Verified fighter",
  tag: countOf(fights, "fight"),
  coverXml: fightersMark,
});
