import { briefNews, tellBriefly } from "../platform/brief-news";
import { hasEnded, onSessionEnd } from "./http/ended-sessions";
import type { Session } from "./http/session";

/** Says over the page what its user has done. Who has signed out meanwhile may have given the phone to somebody else. */
export function tellDone(session: Pick<Session, "deviceKey">, words: string): void {
  if (!hasEnded(session)) tellBriefly(words);
}

/** How many users have signed out, or were put out. */
let gone = 0;
onSessionEnd(() => {
  gone += 1;
  briefNews.set(null);
});

/** The same for who doesn't know whose page it is: to be called at the press, and what it gives with the news. */
export function tellsUser(): (words: string) => void {
  const before = gone;
  return (words) => {
    if (gone === before) tellBriefly(words);
  };
}
