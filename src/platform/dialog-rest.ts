import { useEffect, useLayoutEffect, useState } from "react";
import { dialogGone, frontChanged } from "./own-press";
import { REST_MS } from "./press-meant";

/**
 * Whether a dialog that is drawn now takes no press yet: it can come by itself, while the finger is on its way
 * to what it covers.
 */
export function useDialogRest(): boolean {
  const [isResting, setResting] = useState(true);
  useEffect(() => {
    const timer = setTimeout(() => setResting(false), REST_MS);
    return () => clearTimeout(timer);
  }, []);
  useLayoutEffect(() => {
    frontChanged();
    return dialogGone;
  }, []);
  return isResting;
}
