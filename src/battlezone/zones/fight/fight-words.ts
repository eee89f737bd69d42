/** What the fights of private zones call people and pulse, wherever they show. */
import { pulseLabel } from "../../../words/currency-label";
import { isolated } from "../../../words/isolated";
import type { ZoneMatch, ZoneOffer } from "../../core/clients/zone-fights-client";
import { shownName } from "../../core/people/person-name";

/**
 * The sender always comes first. Only the two names are asked for, so whatever carries both will
 * do, not just a whole offer.
 */
export const pairOf = ({
  sender_name,
  recipient_name,
}: Pick<ZoneOffer, "sender_name" | "recipient_name">): string =>
  `${isolated(shownName(sender_name))} vs ${isolated(shownName(recipient_name))}`;

export const pulseHoldLine = (balance: number): string => `You hold ${pulseLabel(balance)}.`;

export const challengedYou = ({ sender_name, stake }: ZoneOffer): string =>
  `${isolated(shownName(sender_name))} challenged you for ${pulseLabel(stake)}`;

export const forYouLabel = (count: number): string => `${count} for you`;

/**
 * Shapes that aren't listed, such as "scissors", give "" just like no call at all.
 */
const CALLED = new Map([
  ["rock", "Fist"],
  ["paper", "Palm"],
  ["up", "Hands up"],
]);

/** The shape that a fight calls for; "" while it calls for none. */
export const calledWord = (shape: string): string => CALLED.get(shape) ?? "";

type Readiness = Pick<
  ZoneMatch,
  "sender_name" | "recipient_name" | "sender_ready" | "recipient_ready"
>;

/**
 * Both sides are tested first, because each later test looks at one side alone: with both ready,
 * the line would otherwise name just the sender.
 */
export function readyLine(match: Readiness): string {
  if (match.sender_ready && match.recipient_ready) return "Both are ready.";
  if (match.sender_ready) return `${isolated(shownName(match.sender_name))} is ready.`;
  if (match.recipient_ready) return `${isolated(shownName(match.recipient_name))} is ready.`;
  return "Waiting for both to press ready.";
}
