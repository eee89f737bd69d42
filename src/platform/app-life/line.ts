/** Whether the server can be reached. While it can't, one question asks for all who wait for it. */
import { createListeners } from "../store";
import { wait } from "../wait";

const EVERY_MS = 3000;

const backs = createListeners<void>();

/** Acts as soon as the server is reached again; the answer stops it. */
export const onLineBack = backs.subscribe;

/** Whatever has failed without the server may work now. */
export const tellLineBack = (): void => backs.tell();

/** Without anybody who could ask the server it counts as there. */
const nobodyAsks = async (): Promise<boolean> => true;
let isThere = nobodyAsks;

/** Tells how the server can be asked whether it answers anything at all; the answer ends it. */
export function askLineBy(ask: typeof isThere): () => void {
  isThere = ask;
  return () => {
    isThere = nobodyAsks;
  };
}

let isDoubted = false;

/**
 * Something has failed, and can't say whether that is the server's fault or its own. The server is asked
 * until it answers; what fails beside others that work isn't tried again for that.
 */
export async function doubtLine(): Promise<void> {
  if (isDoubted) return;
  isDoubted = true;
  let isLost = false;
  while (!(await isThere())) {
    isLost = true;
    await wait(EVERY_MS);
  }
  isDoubted = false;
  if (isLost) tellLineBack();
}
