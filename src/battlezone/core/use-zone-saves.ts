import { useEffect } from "react";
import { useSaves } from "../../services/use-saves";
import { useOnScreen } from "../../ui/on-screen";

/** What the user does in an area of several pages: one thing at a time, whichever page it stands on. */
export function useZoneSaves() {
  const saves = useSaves({ oneAtATime: true });
  const { complain } = saves;
  const isOnScreen = useOnScreen();
  // A failure is told until the user leaves; one that comes while they are away waits for them.
  useEffect(() => (isOnScreen ? () => complain("") : undefined), [isOnScreen, complain]);
  return saves;
}
