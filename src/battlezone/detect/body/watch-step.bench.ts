/*
 * Measures one call of stepWatch for four lifts. The frames are made beforehand, so that only the
 * judging is timed, and the state runs on from call to call as it would in a game.
 */
import { startPhase } from "../lift-rules";
import { BODY_MOVES, type BodyMove } from "../testing/body-moves";
import { bodyFrame } from "../testing/moving-body";
import { seededNoise } from "../testing/noise";
import { idleWatch, type LiftFrame, stepWatch } from "./watch-step";

const FRAME_MS = 1000 / 30;

/** Steps through frames of the movement, one a call, over and over. */
function watching(fightType: string, move: BodyMove): () => void {
  const noise = seededNoise(1);
  // 300 frames at 30 a second make ten seconds of movement; after the last one the time starts
  // again at 0.
  const frames = Array.from({ length: 300 }, (_, at): LiftFrame => {
    const now = at * FRAME_MS;
    return { fightType, now, live: true, ...bodyFrame(move, now, noise) };
  });
  let state = { ...idleWatch, phase: startPhase(fightType) };
  let at = 0;
  return () => {
    state = stepWatch(state, frames[at % frames.length]);
    at += 1;
  };
}

export const benches: Record<string, () => void> = {
  "one watch step of a squat": watching("squat", BODY_MOVES.squat),
  "one watch step of a jumping jack": watching("jack", BODY_MOVES.jack),
  "one watch step of a lunge": watching("lunge", BODY_MOVES.leftLunge),
  "one watch step of a push-up": watching("push_ups", BODY_MOVES.pushUp),
};
