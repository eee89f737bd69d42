import { createListeners } from "../store";

const backs = createListeners<void>();

/** Calls that fail beside others that work are at fault themselves: without a line nothing works for so long. */
const LOST_MS = 1000;
/** What is tried again may fail again, and must not bring about its own next try. */
const LEAST_PAUSE_MS = 30_000;
/** So long an answer proves that the server is there. */
const JUST_NOW_MS = 2000;

/** Since when nothing has worked; 0 while the last call did. */
let failingSince = 0;
let isBack = false;
let reachedAt = 0;
let toldAt = 0;

/** For whoever asks the server: whether it could be reached. */
export function tellLine(isThere: boolean): void {
  const now = Date.now();
  if (!isThere) {
    failingSince ||= now;
    return;
  }
  isBack ||= failingSince > 0 && now - failingSince >= LOST_MS;
  failingSince = 0;
  reachedAt = now;
  if (!isBack || Math.abs(now - toldAt) < LEAST_PAUSE_MS) return;
  isBack = false;
  toldAt = now;
  backs.tell();
}

const doubts = createListeners<void>();

/** For what can't say why it has failed, like a picture. Has the server asked, unless that goes on already. */
export function doubtLine(): void {
  const now = Date.now();
  if (failingSince > 0 || now - reachedAt < JUST_NOW_MS) return;
  failingSince = now;
  doubts.tell();
}

/** Hears that somebody has to ask the server until it answers; the answer stops it. */
export const onLineDoubted = doubts.subscribe;

/** Acts as soon as the server is reached again; the answer stops it. */
export const onLineBack = backs.subscribe;
