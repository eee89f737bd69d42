import type { FrameReport } from "../../../core/clients/zone-fights-client";

const isEvent = ({ blink, shape }: FrameReport) => blink || shape !== "";

/** After a failure the next move waits, each time twice as long. */
const FIRST_PAUSE_MS = 100;
const LONGEST_PAUSE_MS = 1600;

/**
 * Sends one move after the other; `send` tells whether it arrived. Of those that come meanwhile only the
 * newest waits, but what decides a fight never gives way to a face that is merely still there.
 */
export function createMoveSender(
  send: (move: FrameReport) => Promise<boolean>,
): (move: FrameReport) => void {
  let waiting: FrameReport | null = null;
  let isSending = false;
  let pause = 0;

  const sendAll = async () => {
    isSending = true;
    while (waiting) {
      const move = waiting;
      waiting = null;
      pause = (await send(move)) ? 0 : Math.min(2 * pause || FIRST_PAUSE_MS, LONGEST_PAUSE_MS);
      if (pause > 0) await new Promise<void>((done) => setTimeout(done, pause));
    }
    isSending = false;
  };

  return (move) => {
    if (!waiting || isEvent(move) || !isEvent(waiting)) waiting = move;
    if (!isSending) void sendAll();
  };
}
