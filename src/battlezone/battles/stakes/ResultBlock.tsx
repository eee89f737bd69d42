import type { Battle } from "../../core/battles-client";

/** How a fight ended, and what the user gets out of it. */
export function ResultBlock(_: { battle: Battle }) {
  return null;
}
