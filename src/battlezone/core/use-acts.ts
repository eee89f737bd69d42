import { useEffect, useRef } from "react";
import { type Save, useSaves } from "../../services/use-saves";
import { useOnScreen } from "./on-screen";

export type Acts = ReturnType<typeof useActs>;

/** What the user does in an area of several pages: one thing at a time, whichever page it stands on. */
export function useActs() {
  const { saving, error, complain, save } = useSaves();
  const [busy = ""] = saving;
  // Two presses can come before the next drawing.
  const isBusy = useRef(false);
  const isOnScreen = useOnScreen();
  // A failure is told until the user leaves; one that comes while they are away waits for them.
  useEffect(() => (isOnScreen ? () => complain("") : undefined), [isOnScreen, complain]);

  const act: Save = async (...job) => {
    if (isBusy.current) return;
    isBusy.current = true;
    await save(...job);
    isBusy.current = false;
  };
  return {
    /** The part that is at it; "" for none. */
    busy,
    error,
    complain,
    act,
  };
}
