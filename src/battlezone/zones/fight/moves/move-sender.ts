import type { FrameReport } from "../../../core/clients/zone-fights-client";

const isEvent = ({ blink, shape }: FrameReport) => blink || shape !== "";

/**
 * Sends one move after the other. Of those that come meanwhile only the newest waits, but what decides a
 * fight never gives way to a face that is merely still there.
 */
export function createMoveSender(
  send: (move: FrameReport) => Promise<unknown>,
): (move: FrameReport) => void {
  let waiting: FrameReport | null = null;
  let isSending = false;

  const sendAll = async () => {
    isSending = true;
    while (waiting) {
      const move = waiting;
      waiting = null;
      await send(move);
    }
    isSending = false;
  };

  return (move) => {
    if (!waiting || isEvent(move) || !isEvent(waiting)) waiting = move;
    if (!isSending) void sendAll();
  };
}
