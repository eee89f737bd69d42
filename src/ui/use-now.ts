import { useEffect, useReducer } from "react";
import { onReturn } from "../platform/app-life/app-return";
import { serverNow } from "../platform/server-clock";
import { useOnScreen } from "./on-screen";

const MINUTE_MS = 60_000;

/**
 * The time, for whoever writes "Tomorrow" or "5 min ago", or offers what can pass. They are drawn
 * again as each minute begins and at each return, so that their words come right while the page stays open.
 */
export function useNow(): Date {
  const [, draw] = useReducer((times: number) => times + 1, 0);
  const isOnScreen = useOnScreen();
  useEffect(() => (isOnScreen ? eachMinute(draw) : undefined), [isOnScreen]);
  return new Date(serverNow());
}

function eachMinute(act: () => void): () => void {
  let timer: ReturnType<typeof setTimeout>;
  const wait = () => {
    timer = setTimeout(next, MINUTE_MS - (serverNow() % MINUTE_MS));
  };
  const next = () => {
    act();
    wait();
  };
  wait();
  const stop = onReturn(act);
  return () => {
    clearTimeout(timer);
    stop();
  };
}
