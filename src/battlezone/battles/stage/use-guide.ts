import { useState } from "react";

/** Fights whose guide was closed. Nothing counts behind it, so whoever comes back is spared it. */
const explained = new Set<string>();

/** Whether the guide of a fight's lift is still to be closed before the fight. */
export function useGuide(battleId: string) {
  const [isExplained, setExplained] = useState(explained.has(battleId));
  return {
    isExplained,
    close(): void {
      explained.add(battleId);
      setExplained(true);
    },
  };
}
