import { useState } from "react";
import { copyOrShare } from "../platform/copy-or-share";

/** Hands texts to the user, and says which one was copied last for as long as that is true. */
export function useCopied() {
  const [copied, setCopied] = useState<{ text: string } | null>(null);
  return {
    copied: copied?.text,
    /** Counts as done at once, until neither the clipboard nor another app took the text. */
    copy: (text: string) => {
      const trimmed = text.trim();
      if (!trimmed) return;
      const copy = { text };
      setCopied(copy);
      copyOrShare(trimmed).catch(() => setCopied((newest) => (newest === copy ? null : newest)));
    },
    forgetCopy: () => setCopied(null),
  };
}
