import type { Battle } from "./battle";

/** The part of the volts on the loser that the winner gets. */
const WINNERS_PART = 0.1;

/**
 * What everybody gets when a battle is settled. Of a draw all volts come back. Else those who backed
 * the winner share everything, less the winner's part and what can't be shared in whole volts.
 */
export function payoutsOf({ stakes, outcome }: Pick<Battle, "stakes" | "outcome">) {
  const winner = outcome?.winner;
  const all = [...stakes].map(([id, stake]) => ({ id, ...stake }));
  if (!winner) return new Map(all.map(({ id, volts }) => [id, volts]));

  const backers = all.filter(({ on }) => on === winner);
  const pot = sumOf(all);
  const backed = sumOf(backers);
  const shared = pot - Math.floor((pot - backed) * WINNERS_PART);
  const payouts = new Map(
    backers.map(({ id, volts }) => [id, Math.floor((volts * shared) / backed)]),
  );
  const rest = pot - [...payouts.values()].reduce((sum, volts) => sum + volts, 0);
  return payouts.set(winner, rest + (payouts.get(winner) ?? 0));
}

const sumOf = (stakes: { volts: number }[]) => stakes.reduce((sum, { volts }) => sum + volts, 0);
