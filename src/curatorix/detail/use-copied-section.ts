import { useEffect, useRef, useState } from "react";
import { copyPlainText } from "../../platform/clipboard";
import { copyOrShare } from "../../platform/copy-or-share";

const SHOWN_MS = 1600;

/** Without a clipboard, the share sheet takes the text. */
const copyAnyhow = async (text: string): Promise<boolean> =>
  (await copyPlainText(text)) ||
  copyOrShare(text).then(
    () => true,
    () => false,
  );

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
