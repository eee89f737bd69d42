import { useState } from "react";

/** Whether a page has been seen by now. It needn't be made before that, and stays from then on. */
export function useWasShown(isShown: boolean): boolean {
  const [wasShown, setShown] = useState(isShown);
  if (isShown && !wasShown) setShown(true);
  return isShown || wasShown;
}
