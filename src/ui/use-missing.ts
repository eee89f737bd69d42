import { useEffect, useState } from "react";
import { onReturn } from "../platform/app-life/app-return";
import { onLineBack } from "../platform/app-life/line";

/**
 * Pictures and videos that couldn't be shown, by their addresses. Each gets another try when the app returns, and once the
 * server can be reached again.
 */
export function useMissing() {
  const [missing, setMissing] = useState<readonly string[]>([]);
  const hasAny = missing.length > 0;
  useEffect(() => {
    if (!hasAny) return;
    const tryAgain = () => setMissing([]);
    const stops = [onReturn(tryAgain), onLineBack(tryAgain)];
    return () => {
      for (const stop of stops) stop();
    };
  }, [hasAny]);
  return {
    isMissing: (uri: string) => missing.includes(uri),
    miss: (uri: string) => setMissing((now) => [...now, uri]),
  };
}
