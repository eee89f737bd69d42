import type { Match } from "./match";

/** Shares out whole parts of a total by weight; the parts add up to it. */
function shareOut(total: number, weights: number[]): number[] {
  const sum = weights.reduce((all, weight) => all + weight, 0);
  let [given, passed] = [0, 0];
  return weights.map((weight) => {
    passed += weight;
    const part = Math.round((total * passed) / (sum || 1)) - given;
    given += part;
    return part;
  });
}

/**
 * What those who backed a fighter with pulse get back. Only as much as both sides hold is at stake: it
 * goes over to who backed the winner, and the rest comes back.
 */
export function pulsePayouts({
  backers,
  verdict,
  fighters,
}: Pick<Match, "backers" | "verdict" | "fighters">) {
  const sides = fighters.map((fighter) => ({
    hasWon: fighter.id === verdict?.winner,
    backers: [...backers].filter(([, { on }]) => on === fighter.id),
  }));
  const totals = sides.map((side) => side.backers.reduce((sum, [, { pulse }]) => sum + pulse, 0));
  const matched = verdict?.winner ? Math.min(...totals) : 0;
  return new Map(
    sides.flatMap((side) => {
      const atStake = shareOut(
        matched,
        side.backers.map(([, { pulse }]) => pulse),
      );
      return side.backers.map(([id, { pulse }], index) => {
        const part = atStake[index] ?? 0;
        return [id, side.hasWon ? pulse + part : pulse - part] as const;
      });
    }),
  );
}
