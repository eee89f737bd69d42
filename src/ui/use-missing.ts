import { useEffect, useState } from "react";
import { onReturn } from "../platform/app-life/app-return";

/** Pictures that couldn't be shown, by their addresses. The app's next return gives each another try. */
export function useMissing() {
  const [missing, setMissing] = useState<readonly string[]>([]);
  const hasAny = missing.length > 0;
  useEffect(() => {
    if (hasAny) return onReturn(() => setMissing([]));
  }, [hasAny]);
  return {
    isMissing: (uri: string) => missing.includes(uri),
    miss: (uri: string) => setMissing((now) => [...now, uri]),
  };
}
