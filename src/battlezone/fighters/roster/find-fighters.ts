import type { Fighter } from "../../core/clients/fighters-client";
import { placeLine } from "../../core/place-line";

/** Those whose name or place holds what was typed; everybody when nothing was. */
export function findFighters(fighters: readonly Fighter[], typed: string): readonly Fighter[] {
  const words = typed.trim().toLowerCase();
  if (!words) return fighters;
  return fighters.filter((fighter) =>
    `${fighter.name} ${placeLine(fighter)}`.toLowerCase().includes(words),
  );
}
