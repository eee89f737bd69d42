import { onSessionEnd } from "./http/ended-sessions";
import type { Session } from "./http/session";
import { keepForReturn } from "./waiting-texts";

const all: Map<string, unknown>[] = [];

/**
 * Things that outlive the screens which show them: one for each account and key, for as long as the
 * app runs and its user stays. What holds typed texts, and nothing of the session, waits for a user whom the
 * server has put out.
 */
export function keptByAccount<Kept>(
  create: (session: Session, ...key: string[]) => Kept,
  { isTyped = false } = {},
) {
  const kept = new Map<string, Kept>();
  all.push(kept);
  if (isTyped) {
    keepForReturn(
      () => [...kept],
      (name, one) => kept.set(name, one),
    );
  }
  // The user has left: an answer that is still to come belongs to nobody then.
  onSessionEnd(() => kept.clear());
  return (session: Session, ...key: string[]): Kept => {
    const name = JSON.stringify([session.apiBaseUrl, session.deviceKey, ...key]);
    const known = kept.get(name) ?? create(session, ...key);
    kept.set(name, known);
    return known;
  };
}

export function forgetKept(): void {
  for (const kept of all) kept.clear();
}
