import { useEffect, useRef, useState } from "react";
import { copyAnyhow } from "../../platform/copy-anyhow";

const SHOWN_MS = 1600;

/** Copies a part of the page, and says for a moment which one that was. */
export function useCopiedSection() {
  const [copied, setCopied] = useState<{ section: string } | null>(null);
  const newest = useRef<object>(null);

  useEffect(() => {
    if (!copied) return;
    const timer = setTimeout(() => setCopied(null), SHOWN_MS);
    return () => clearTimeout(timer);
  }, [copied]);

  return {
    copied: copied?.section,
    async copy(section: string, text: string): Promise<void> {
      const copy = { section };
      newest.current = copy;
      if ((await copyAnyhow(text.trim())) && copy === newest.current) setCopied(copy);
    },
  };
}
