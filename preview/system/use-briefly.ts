import { useEffect, useState } from "react";

const SHOWN_MS = 6000;

/** What has come last, for a few seconds or until it is closed. */
export function useBriefly<T>(latest: T): [shown: T | null, close: () => void] {
  const [closed, setClosed] = useState<T>(latest);

  useEffect(() => {
    const timer = setTimeout(() => setClosed(latest), SHOWN_MS);
    return () => clearTimeout(timer);
  }, [latest]);

  return [latest === closed ? null : latest, () => setClosed(latest)];
}
