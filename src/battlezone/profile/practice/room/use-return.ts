import { useState } from "react";
import { SHORT_AWAY_MS, useSeen } from "../../../core/user-here";

/** Whether the user has the practice before them: not while they are away, nor after long until they say so. */
export function useReturn() {
  const isSeen = useSeen();
  const [leftAt, setLeftAt] = useState<number | null>(null);
  if (!isSeen && leftAt === null) setLeftAt(Date.now());
  if (isSeen && leftAt !== null && Date.now() - leftAt < SHORT_AWAY_MS) setLeftAt(null);
  return {
    isBack: isSeen && leftAt === null,
    /** They were away for long. */
    isAwaited: isSeen && leftAt !== null,
    goOn: () => setLeftAt(null),
  };
}
