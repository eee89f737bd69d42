import { type Stop, together } from "../stop";
import { onReturn } from "./app-return";
import { onLineBack } from "./line";

/**
 * Acts whenever what has failed may work by now: when the app returns, and as soon as the server is reached
 * again. The answer stops it.
 */
export function onNewChance(act: () => void): Stop {
  return together([onReturn(act), onLineBack(act)]);
}
