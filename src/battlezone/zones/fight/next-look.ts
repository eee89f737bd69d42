import type { ZoneFights, ZoneMatch } from "../../core/clients/zone-fights-client";
import { ownMatches } from "./told-deeds";

export const isUnderWay = (match: ZoneMatch | undefined): match is ZoneMatch =>
  match !== undefined && ["countdown", "ready", "live"].includes(match.status);

const SOON_MS = 1000;
const SOMETIME_MS = 4000;

/** How often to ask how the fights stand. */
export const lookEvery = (fights: ZoneFights | undefined): number =>
  isUnderWay(fights?.current) ? SOON_MS : SOMETIME_MS;

/** The same outside the zone: who was taken out of it hears how the fight ends that they have pulses in. */
export const lookOutside = (fights: ZoneFights | undefined): number | null => {
  const hasPart =
    fights && (fights.outgoing || ownMatches(fights).length > 0 || fights.current?.you_pulse);
  return hasPart ? lookEvery(fights) : null;
};

/**
 * The same beneath other pages of the app. Until their fight is live, the user is still there: what begins unseen is
 * called off then, as nobody presses ready, and would be lost by their silence. In a live fight that counts.
 */
export const lookBeneath = (fights: ZoneFights | undefined): number | null =>
  fights?.current?.you_are_in_it && fights.current.status === "live" ? null : lookOutside(fights);

/** The server needs a moment to move on. */
const AFTER_MS = 40;
const LEAST_MS = 200;

/**
 * In how many ms the fight itself is about to change: when the countdown ends, and when a shape may be
 * called. Null while nothing of that is known.
 */
export function untilChange(match: ZoneMatch | undefined, serverNow: number): number | null {
  const left = (moment: string) => Date.parse(moment) - serverNow;
  const inCountdown = match?.status === "countdown" ? left(match.countdown_ends_at) : Number.NaN;
  if (!Number.isNaN(inCountdown)) return Math.max(LEAST_MS, inCountdown + AFTER_MS);
  const toGo = match?.status === "live" ? left(match.go_at) : Number.NaN;
  return toGo > 0 ? Math.max(LEAST_MS, toGo + AFTER_MS) : null;
}
