import { createListeners } from "../store";
import { onReturn } from "./app-return";

const backs = createListeners<void>();

/** One failure alone can be the fault of what was asked. */
const LOST_AFTER = 2;
let failures = 0;
/** So long an answer proves that the server is there. */
const JUST_NOW_MS = 2000;
let reachedAt = 0;

/** For whoever asks the server: whether it could be reached. */
export function tellLine(isThere: boolean): void {
  const isBack = isThere && failures >= LOST_AFTER;
  failures = isThere ? 0 : failures + 1;
  if (isThere) reachedAt = Date.now();
  if (isBack) backs.tell();
}

const doubts = createListeners<void>();

/** For what can't say why it has failed, like a picture. Has the server asked, unless that goes on already. */
export function doubtLine(): void {
  if (failures > 0 || Date.now() - reachedAt < JUST_NOW_MS) return;
  failures = 1;
  doubts.tell();
}

/** Hears that somebody has to ask the server until it answers; the answer stops it. */
export const onLineDoubted = doubts.subscribe;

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
