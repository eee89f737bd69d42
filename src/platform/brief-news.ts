import { steadyNow } from "./steady-clock";
import { createStore } from "./store";

/** What the user has just done, or what has become of what they gave: they are told for some seconds. */
interface BriefNews {
  words: string;
  at: number;
}

export const briefNews = createStore<BriefNews | null>(null);

/** Long enough to be found and read, however long it is. */
const lastsMs = (words: string) => 3000 + 60 * words.length;

/**
 * Says in a few words what has happened and where, like "Published to Weekend Cooks", over whatever page the user
 * is on by then. For what the page itself doesn't show.
 */
export function tellBriefly(words: string): void {
  const news: BriefNews = { words, at: steadyNow() };
  briefNews.set(news);
  setTimeout(() => {
    if (briefNews.get() === news) briefNews.set(null);
  }, lastsMs(words));
}
