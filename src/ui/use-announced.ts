import { use, useEffect, useEffectEvent, useRef } from "react";
import { announce, announceShown } from "../platform/announce";
import { IsHushed } from "./Hush";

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

/** Says on which page the user is, as soon as it shows: also when the one above it has gone. */
export function usePageAnnounced(title: string): void {
  const isHushed = use(IsHushed);
  useEffect(() => {
    if (title && !isHushed) announce(title);
  }, [title, isHushed]);
}

/**
 * Speaks what lands on a page while it is in sight: an answer, or somebody's words. What stood there when
 * the page opened was heard before. Something else has landed as soon as the key is another one.
 */
export function useArrivalAnnounced(key: unknown, text: string): void {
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
