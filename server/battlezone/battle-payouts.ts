import type { Battle } from "./battle";

/** The part of the volts on the loser that the winner gets. */
const WINNERS_PART = 0.1;

/**
 * What everybody gets when a battle is settled. Of a draw all volts come back. Else those who raised
 * them on the winner share everything, less the winner's part and what can't be shared in whole volts.
 */
export function payoutsOf({ raises, outcome }: Pick<Battle, "raises" | "outcome">) {
  const winner = outcome?.winner;
  const all = [...raises].map(([id, raise]) => ({ id, ...raise }));
  if (!winner) return new Map(all.map(({ id, volts }) => [id, volts]));

  const onWinner = all.filter(({ on }) => on === winner);
  const pot = sumOf(all);
  const won = sumOf(onWinner);
  const shared = pot - Math.floor((pot - won) * WINNERS_PART);
  const payouts = new Map(
    onWinner.map(({ id, volts }) => [id, Math.floor((volts * shared) / won)]),
  );
  const rest = pot - [...payouts.values()].reduce((sum, volts) => sum + volts, 0);
  return payouts.set(winner, rest + (payouts.get(winner) ?? 0));
}

const sumOf = (raises: { volts: number }[]) => raises.reduce((sum, { volts }) => sum + volts, 0);
