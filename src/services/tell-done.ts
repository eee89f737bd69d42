import { briefNews, tellBriefly } from "../platform/brief-news";
import { hasEnded, onSessionEnd } from "./http/ended-sessions";
import type { Session } from "./http/session";

/** Says over the page what its user has done. Who has signed out meanwhile may have given the phone to somebody else. */
export function tellDone(session: Pick<Session, "deviceKey">, words: string): void {
  if (!hasEnded(session)) tellBriefly(words);
}
onSessionEnd(() => briefNews.set(null));
