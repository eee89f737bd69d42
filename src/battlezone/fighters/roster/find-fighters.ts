import { isFoundBy } from "../../../words/is-found-by";
import type { Fighter } from "../../core/clients/fighters-client";
import { placeLine } from "../../core/place-line";

/** Those whose name or place holds what was typed; everybody when nothing was. */
export const findFighters = (fighters: readonly Fighter[], typed: string): readonly Fighter[] =>
  typed.trim()
    ? fighters.filter((fighter) => isFoundBy(typed, fighter.name, placeLine(fighter)))
    : fighters;
