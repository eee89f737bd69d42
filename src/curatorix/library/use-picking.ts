import { useState } from "react";
import type { Find } from "../../services/finds/find";
import { type PickedFinds, toggleAllPicked, togglePicked } from "./picked-finds";

/** Has the screen choose finds, and hears which when the user is done. */
export interface FindPick {
  onDone: (finds: readonly Find[]) => void;
}

/** What is chosen so far, wherever it was found; null while nobody asks for finds. */
export function usePicking(pick: FindPick | undefined) {
  const [picked, setPicked] = useState<PickedFinds>([]);
  if (!pick) return null;
  return {
    picked,
    toggle: (find: Find) => setPicked((now) => togglePicked(now, find)),
    toggleAll: (listed: readonly Find[]) => setPicked((now) => toggleAllPicked(now, listed)),
    done: () => pick.onDone(picked),
  };
}

export type Picking = NonNullable<ReturnType<typeof usePicking>>;
