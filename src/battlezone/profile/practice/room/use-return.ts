import { useState } from "react";
import { useSeen } from "../../../core/user-here";

/** Who was away for longer has turned to something else, and isn't filmed again without a press. */
const SHORT_MS = 3 * 60_000;

/** Whether the user has the practice before them: not while they are away, nor after long until they say so. */
export function useReturn() {
  const isSeen = useSeen();
  const [leftAt, setLeftAt] = useState<number | null>(null);
  if (!isSeen && leftAt === null) setLeftAt(Date.now());
  if (isSeen && leftAt !== null && Date.now() - leftAt < SHORT_MS) setLeftAt(null);
  return {
    isBack: isSeen && leftAt === null,
    /** They were away for long. */
    isAwaited: isSeen && leftAt !== null,
    goOn: () => setLeftAt(null),
  };
}
