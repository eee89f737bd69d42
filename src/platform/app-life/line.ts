import { createListeners } from "../store";
import { onReturn } from "./app-return";

const backs = createListeners<void>();

/** One failure alone can be the fault of what was asked. */
const LOST_AFTER = 2;
let failures = 0;

/** For whoever asks the server: whether it could be reached. */
export function tellLine(isThere: boolean): void {
  const isBack = isThere && failures >= LOST_AFTER;
  failures = isThere ? 0 : failures + 1;
  if (isBack) backs.tell();
}

/** Acts as soon as the server is reached again; the answer stops it. */
export const onLineBack = backs.subscribe;

/**
 * Acts whenever what has failed may work by now: when the app returns, and as soon as the server is reached
 * again. The answer stops it.
 */
export function onNewChance(act: () => void): () => void {
  const stops = [onReturn(act), onLineBack(act)];
  return () => {
    for (const stop of stops) stop();
  };
}
