import { ymdLocal } from "../../words/local-instant";
import type { Battle } from "../core/clients/battles-client";

/** Fights that are on, of the last hours, or of a day: "day:2026-03-01". */
export type FightWindow = "live" | "recent" | `day:${string}`;

const RECENT_MS = 6 * 3_600_000;

/** Whether a fight belongs in that part of the list; one without a start in none. */
export function isInFightWindow(
  { status, starts_at, ends_at }: Pick<Battle, "status" | "starts_at" | "ends_at">,
  window: FightWindow,
  now: Date,
): boolean {
  const start = Date.parse(starts_at);
  if (Number.isNaN(start)) return false;
  if (window === "live") return status !== "ended";
  if (window !== "recent") return `day:${ymdLocal(new Date(start))}` === window;
  const sinceThen = [start, Date.parse(ends_at)].map((time) => now.getTime() - time);
  return sinceThen.some((passed) => passed >= 0 && passed <= RECENT_MS);
}
