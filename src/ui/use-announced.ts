import { use, useEffect, useEffectEvent } from "react";
import { announce, announceShown } from "../platform/announce";
import { IsCovered } from "./PageLayer";

/**
 * Speaks a text as it comes into view, and each that takes its place. It also needs a role that browsers
 * speak, like "alert". A page below another keeps silent.
 */
export function useAnnounced(text: string | null | undefined): void {
  const isCovered = use(IsCovered);
  const speak = useEffectEvent((news: string) => {
    if (!isCovered) announceShown(news);
  });
  useEffect(() => {
    if (text) speak(text);
  }, [text]);
}

/** Says on which page the user is, as soon as it shows: also when the one above it has gone. */
export function usePageAnnounced(title: string): void {
  const isCovered = use(IsCovered);
  useEffect(() => {
    if (title && !isCovered) announce(title);
  }, [title, isCovered]);
}
