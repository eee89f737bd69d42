import { wait } from "../../../../platform/wait";
import type { FrameReport } from "../../../core/clients/zone-fights-client";

const isEvent = ({ blink, shape }: FrameReport) => blink || shape !== "";

/** After a failure the next move waits, each time twice as long. */
const FIRST_PAUSE_MS = 100;
const LONGEST_PAUSE_MS = 1600;

/** What became of a move. One that is "lost" goes out again. */
type Fate = "arrived" | "refused" | "lost";

/**
 * Sends one move after the other; `send` tells what became of it. Of those that come meanwhile only the
 * newest waits, but what decides a fight never gives way to a face that is merely still there.
 */
export function createMoveSender(
  send: (move: FrameReport) => Promise<Fate>,
): (move: FrameReport) => void {
  let waiting: FrameReport | null = null;
  let isSending = false;
  let pause = 0;

  const sendAll = async () => {
    isSending = true;
    while (waiting) {
      const move = waiting;
      waiting = null;
      const fate = await send(move);
      if (fate === "lost" && isEvent(move)) take(move);
      pause = fate === "arrived" ? 0 : Math.min(2 * pause || FIRST_PAUSE_MS, LONGEST_PAUSE_MS);
      if (pause > 0) await wait(pause);
    }
    isSending = false;
  };

  const take = (move: FrameReport) => {
    if (!waiting || isEvent(move) || !isEvent(waiting)) waiting = move;
  };

  return (move) => {
    take(move);
    if (!isSending) void sendAll();
  };
}
