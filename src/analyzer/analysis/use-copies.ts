import { useEffect, useRef, useState } from "react";
import { copyOrShare } from "../../platform/copy-or-share";

/** How long the copy of a whole analysis is told. */
const TOLD_MS = 1600;

export const WHOLE = "whole analysis";

/** Names a line, or what the writer made of it, as it reads: once that is changed, it isn't what was copied. */
export const copiedPart = (lineId: string, text: string): string => `${lineId}:${text}`;

/** Hands texts to the user, and knows which part of the page went last. */
export function useCopies() {
  const [copied, setCopied] = useState("");
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  return {
    copied,
    async copy(part: string, text: string) {
      if (!text.trim()) return;
      try {
        await copyOrShare(text);
      } catch {
        // Waved away, or refused: then nothing is marked.
        return;
      }
      clearTimeout(timer.current);
      setCopied(part);
      if (part === WHOLE) timer.current = setTimeout(() => setCopied(""), TOLD_MS);
    },
  };
}
