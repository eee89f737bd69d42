import { onReturn } from "./app-life/app-return";
import { onAppFocus } from "./app-life/app-state";
import { wait, waitAtMost } from "./wait";

/** How long another app takes to come over this one; else none has come. */
const COMES_MS = 1000;

const opening = new Map<string, Promise<unknown>>();

/**
 * Opens another app, or a page of the phone's own, which `what` names. Until it has come, a second press would open
 * another over it: that one gets the answer to the first instead. Whoever is back can open it anew.
 */
export function openOnce<Answer>(what: string, open: () => Promise<Answer>): Promise<Answer> {
  const known = opening.get(what);
  // By one name only the same is opened.
  if (known) return known as Promise<Answer>;
  const answer = open();
  opening.set(what, answer);
  const end = () => {
    for (const stop of stops) stop();
    if (opening.get(what) === answer) opening.delete(what);
  };
  // What was picked there may still be on its way, or never come.
  const endSoon = () => void waitAtMost(COMES_MS, answer).then(end, end);
  const stops = [onReturn(endSoon), onAppFocus(endSoon)];
  // Most are answered as soon as it is asked to come.
  Promise.all([answer, wait(COMES_MS)]).then(end, end);
  return answer;
}
