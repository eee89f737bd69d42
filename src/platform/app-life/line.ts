import { createListeners } from "../store";

const backs = createListeners<void>();
let isLost = false;

/** For whoever calls the server: whether it could be reached. */
export function tellLine(isThere: boolean): void {
  const isBack = isLost && isThere;
  isLost = !isThere;
  if (isBack) backs.tell();
}

/** Acts as soon as the server is reached again after a failure; the answer stops it. */
export const onLineBack = backs.subscribe;
