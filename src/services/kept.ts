import { onSessionEnd } from "./http/ended-sessions";
import type { Session } from "./http/session";

const all: Map<string, unknown>[] = [];

/**
 * Things that outlive the screens which show them: one for each account and place, for as long as the
 * app runs and its user stays.
 */
export function keptByAccount<Kept>(create: () => Kept) {
  const kept = new Map<string, Kept>();
  all.push(kept);
  return ({ apiBaseUrl, deviceKey }: Session, ...place: string[]): Kept => {
    const name = JSON.stringify([apiBaseUrl, deviceKey, ...place]);
    const known = kept.get(name) ?? create();
    kept.set(name, known);
    return known;
  };
}

/** The user has left: an answer that is still to come belongs to nobody then. */
export function forgetKept(): void {
  for (const kept of all) kept.clear();
}
onSessionEnd(forgetKept);
