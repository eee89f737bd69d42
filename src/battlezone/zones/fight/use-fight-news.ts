import { useEffect, useState } from "react";
import { useOnScreen } from "../../../ui/on-screen";
import type { ZoneFightResult } from "../../core/clients/zone-fights-client";

const SHOWN_MS = 3200;

/** The result to show: each one once, for a moment, or until it is closed. */
export function useLatestResult(result: ZoneFightResult | undefined) {
  const isOnScreen = useOnScreen();
  const [closedId, setClosedId] = useState("");
  const id = isOnScreen && result && result.id !== closedId ? result.id : null;

  useEffect(() => {
    if (id === null) return;
    const timer = setTimeout(() => setClosedId(id), SHOWN_MS);
    return () => clearTimeout(timer);
  }, [id]);

  return {
    result: (id !== null && result) || null,
    close: () => id !== null && setClosedId(id),
  };
}
