import { latinDigits } from "../../../words/latin-digits";

const HIGHEST_STAKE = 999_999;

const held = (stake: number, cap: number): string =>
  String(Math.max(0, Math.min(stake, Math.floor(cap), HIGHEST_STAKE)));

/** The stake that was typed; null while the text is none. */
export function stakeOf(typed: string): number | null {
  const digits = latinDigits(typed);
  const stake = /^\d+$/.test(digits) ? Number(digits) : Number.NaN;
  return Number.isSafeInteger(stake) ? stake : null;
}

/** What the field reads once it is left. A text that is no stake stands as it was typed. */
export function capStake(typed: string, cap: number): string {
  const stake = stakeOf(typed);
  return stake === null ? typed : held(stake, cap);
}

/** One more or one fewer. */
export const stepStake = (typed: string, step: 1 | -1, cap: number): string =>
  held((stakeOf(typed) ?? 0) + step, cap);
