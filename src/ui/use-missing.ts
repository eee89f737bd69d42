import { useEffect, useState } from "react";
import { doubtLine } from "../platform/app-life/line";
import { onNewChance } from "../platform/app-life/new-chance";

/**
 * Pictures and videos that couldn't be shown, by their addresses. Each gets another try when the app returns,
 * and once the server is reached again.
 */
export function useMissing() {
  const [missing, setMissing] = useState<readonly string[]>([]);
  const hasAny = missing.length > 0;
  useEffect(() => {
    if (hasAny) return onNewChance(() => setMissing([]));
  }, [hasAny]);
  return {
    isMissing: (uri: string) => missing.includes(uri),
    miss(uri: string): void {
      setMissing((now) => [...now, uri]);
      doubtLine();
    },
  };
}
