import { use, useEffect, useEffectEvent, useRef, useState } from "react";
import { announce, announceShown } from "../platform/announce";
import { foundWords } from "../words/found";
import { createCalmVoice } from "./calm-voice";
import { IsHushed, useIsBelow } from "./Hush";
import { createNamer, PASSING_MS, PageNamer } from "./OnePage";
import { useSettled } from "./use-settled";

/**
 * Speaks a text that comes into view, and each that takes its place: after the name of a page that shows
 * with it. It also needs a role that browsers speak, like "alert".
 */
export function useAnnounced(text: string | null | undefined): void {
  const isHeld = useIsBelow();
  const isHushed = use(IsHushed) || isHeld;
  const said = useRef("");
  useEffect(() => {
    if (!text) said.current = "";
    if (!text || isHushed) return;
    const timer = setTimeout(() => {
      if (said.current !== text) announceShown(text);
      said.current = text;
    }, PASSING_MS);
    return () => clearTimeout(timer);
  }, [text, isHushed]);
}

/** Says on which page the user is, once it shows: also when the one above it has gone. */
export function usePageAnnounced(title: string): void {
  const [alone] = useState(createNamer);
  const tell = use(PageNamer) ?? alone;
  const name = use(IsHushed) ? "" : title;
  const isHeld = useIsBelow();
  useEffect(() => {
    if (!name) return;
    tell(isHeld ? null : name);
    return () => tell("");
  }, [name, isHeld, tell]);
}

/**
 * Speaks what lands on a page while it is in sight, like an answer. What stands there when the page opens
 * is part of it. The same text has landed again when its key is another one.
 */
export function useArrivalAnnounced(text: string, key: unknown = text): void {
  const isHushed = use(IsHushed);
  const isHeld = useIsBelow();
  const heard = useRef(key);
  const speak = useEffectEvent(() => {
    if (text && !isHushed) announce(text);
  });
  useEffect(() => {
    if (isHeld || heard.current === key) return;
    heard.current = key;
    speak();
  }, [key, isHeld]);
}

/**
 * Speaks a text that changes by itself, like a score: how things stand now and then, not each change. A
 * view with the role "status" needs `aria-live="off"` for it, or browsers speak each change too.
 */
export function useStandAnnounced(text: string): void {
  const voice = useCalmVoice(1);
  const heard = useRef(text);
  useEffect(() => {
    if (heard.current === text) return;
    heard.current = text;
    voice.say(text);
  }, [text, voice]);
}

function useCalmVoice(most: number, isOwn = false) {
  const isHushed = use(IsHushed);
  const isHeld = useIsBelow() && !isOwn;
  const [voice] = useState(() => createCalmVoice(most));
  useEffect(() => (isHushed ? undefined : voice.open()), [isHushed, voice]);
  useEffect(() => (isHeld ? voice.hold() : undefined), [isHeld, voice]);
  return voice;
}

/** How long the user doesn't type before a list that follows them says what it has come to. */
const TYPING_MS = 600;

/** Says how much a list holds of what the user types, or why it holds nothing: "" where something else does. */
export function useFoundAnnounced(typed: string, count: number, none: string): void {
  const settled = useSettled(typed.trim(), TYPING_MS);
  useArrivalAnnounced(settled && foundWords(count, none), settled);
}

/** After a pause a thread can be full of news: the rest of it is there to be read. */
const MOST_LINES = 3;

/**
 * Speaks the newest lines of a thread as they come, but not those that it opened with or that are loaded
 * above them. The lines begin with the oldest; null until they are known. Of the user's own there are no
 * words. They are heard below a dialog, too, if that `isOwn`: it shows them.
 */
export function useTalkAnnounced<Line extends { id: unknown }>(
  lines: readonly Line[] | null,
  wordsOf: (line: Line) => string,
  isOwn = false,
): void {
  const voice = useCalmVoice(MOST_LINES, isOwn);
  const known = useRef<ReadonlySet<unknown> | null>(null);
  const hear = useEffectEvent((now: readonly Line[]) => {
    const before = known.current;
    known.current = new Set(now.map(({ id }) => id));
    if (!before) return;
    const firstNew = now.map(({ id }) => before.has(id)).lastIndexOf(true) + 1;
    voice.say(...now.slice(firstNew).map(wordsOf).filter(Boolean));
  });
  useEffect(() => {
    if (lines) hear(lines);
  }, [lines]);
}
