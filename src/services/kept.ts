import { onSessionEnd } from "./http/ended-sessions";
import type { Session } from "./http/session";

const all: Map<string, unknown>[] = [];

/**
 * Things that outlive the screens which show them: one for each account and place, for as long as the
 * app runs and its user stays.
 */
export function keptByAccount<Kept>(create: (session: Session, ...place: string[]) => Kept) {
  const kept = new Map<string, Kept>();
  all.push(kept);
  return (session: Session, ...place: string[]): Kept => {
    const name = JSON.stringify([session.apiBaseUrl, session.deviceKey, ...place]);
    const known = kept.get(name) ?? create(session, ...place);
    kept.set(name, known);
    return known;
  };
}

/** The user has left: an answer that is still to come belongs to nobody then. */
export function forgetKept(): void {
  for (const kept of all) kept.clear();
}
onSessionEnd(forgetKept);
