import { use, useEffect, useEffectEvent, useRef } from "react";
import { announce, announceShown } from "../platform/announce";
import { foundWords } from "../words/found";
import { IsHushed } from "./Hush";
import { useSettled } from "./use-settled";

/**
 * Speaks a text as it comes into view, and each that takes its place. It also needs a role that browsers
 * speak, like "alert". A page that isn't in sight keeps silent.
 */
export function useAnnounced(text: string | null | undefined): void {
  const isHushed = use(IsHushed);
  const speak = useEffectEvent((news: string) => {
    if (!isHushed) announceShown(news);
  });
  useEffect(() => {
    if (text) speak(text);
  }, [text]);
}

/** A page that is only passed through isn't named, nor one whose own name is about to come. */
const PASSING_MS = 300;

/** The name of a header that goes at this moment. One that comes in its place is the same page's. */
let leaving = "";

/** Says on which page the user is, once it shows: also when the one above it has gone. */
export function usePageAnnounced(title: string): void {
  const isHushed = use(IsHushed);
  const said = useRef("");
  const arrive = useEffectEvent(() => {
    if (leaving === title) said.current = title;
  });
  useEffect(() => {
    arrive();
    return () => {
      leaving = said.current || leaving;
      setTimeout(() => {
        leaving = "";
      });
    };
  }, []);
  useEffect(() => {
    if (isHushed) said.current = "";
    if (!title || isHushed || said.current === title) return;
    const timer = setTimeout(() => {
      said.current = title;
      announce(title);
    }, PASSING_MS);
    return () => clearTimeout(timer);
  }, [title, isHushed]);
}

/**
 * Speaks what lands on a page while it is in sight, like an answer. What stands there when the page opens
 * is part of it. The same text has landed again when its key is another one.
 */
export function useArrivalAnnounced(text: string, key: unknown = text): void {
  const isHushed = use(IsHushed);
  const heard = useRef(key);
  const speak = useEffectEvent(() => {
    if (text && !isHushed) announce(text);
  });
  useEffect(() => {
    if (heard.current === key) return;
    heard.current = key;
    speak();
  }, [key]);
}

/** How long the user doesn't type before a list that follows them says what it has come to. */
const TYPING_MS = 600;

/** Says how much a list holds of what the user types, or why it holds nothing. */
export function useFoundAnnounced(typed: string, count: number, none: string): void {
  const settled = useSettled(typed.trim(), TYPING_MS);
  useArrivalAnnounced(settled && foundWords(count, none), settled);
}

/** After a pause a thread can be full of news: the rest of it is there to be read. */
const MOST_LINES = 3;

/**
 * Speaks the newest lines of a thread as they come, but not those that it opened with or that are loaded
 * above them. The lines begin with the oldest; null until they are known. Of the user's own there are no
 * words.
 */
export function useTalkAnnounced<Line extends { id: unknown }>(
  lines: readonly Line[] | null,
  wordsOf: (line: Line) => string,
): void {
  const isHushed = use(IsHushed);
  const known = useRef<ReadonlySet<unknown> | null>(null);
  const hear = useEffectEvent((now: readonly Line[]) => {
    const before = known.current;
    known.current = new Set(now.map(({ id }) => id));
    if (!before || isHushed) return;
    const firstNew = now.map(({ id }) => before.has(id)).lastIndexOf(true) + 1;
    const news = now.slice(firstNew).map(wordsOf).filter(Boolean).slice(-MOST_LINES);
    if (news.length > 0) announce(news.join("\n"));
  });
  useEffect(() => {
    if (lines) hear(lines);
  }, [lines]);
}
