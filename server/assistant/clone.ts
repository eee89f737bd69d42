import { type Account, accountStateOf } from "../accounts";
import { ownAnswers } from "../persona";
import type { World } from "../world";
import { inOwnVoice } from "../writer/own-voice";

/** Whether drafts are in the user's own voice, and whether that has been offered. */
export const cloneOf = accountStateOf(() => ({ isAccepted: false, isOffered: false }));

export function inVoiceOf(world: World, account: Account, text: string): string {
  if (!cloneOf(world, account).isAccepted) return text;
  return inOwnVoice(text, ownAnswers(world, account));
}

/** True once, for somebody who has told how they write. */
export function offersClone(world: World, account: Account): boolean {
  const clone = cloneOf(world, account);
  const isKnown = Object.keys(ownAnswers(world, account)).length > 0;
  if (clone.isAccepted || clone.isOffered || !isKnown) return false;
  clone.isOffered = true;
  return true;
}
