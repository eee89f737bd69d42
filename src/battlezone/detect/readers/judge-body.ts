/*
 * Turns the detector's events into what a body game shows, says and counts. A frame goes through
 * `stepWatch` and then `stepCall`; the result is put into `sight`, spoken if the voice is on, and
 * only then reported as a check and as reps. `body` and `coach` carry over from frame to frame, so
 * each stretch of play needs a judge of its own.
 */
import { speakPose } from "../../../platform/battlezone/speech";
import { steadyNow } from "../../../platform/steady-clock";
import type { Store } from "../../../platform/store";
import { idleWatch, stepWatch } from "../body/watch-step";
import { idleCall, stepCall } from "../coach/coach-call";
import { liftLevels } from "../gauge/lift-levels";
import { startPhase } from "../lift-rules";
import { type Check, createCheckReports } from "./check-reports";
import { createCoachLines } from "./coach-lines";
import type { DetectEvent, LiftView } from "./detect-event";
import { blankSight, type PoseSight } from "./sight";
import { tellPlayer } from "./tell-player";

/** Whom a body game is judged for. */
interface BodyGame {
  fightType: string;
  sight: Store<PoseSight>;
  isCounting: () => boolean;
  hasVoice: () => boolean;
  onRep: () => void;
  /** Tells whether it worked. */
  sendCheck: (check: Check) => Promise<boolean>;
}

/** Judges, coaches and counts one stretch of a body game, from its first frame on. */
export function judgeBody({ fightType, sight, ...game }: BodyGame): (event: DetectEvent) => void {
  let body = { ...idleWatch, phase: startPhase(fightType) };
  let coach = idleCall;
  const lineOf = createCoachLines();
  const reportCheck = createCheckReports(game.sendCheck);
  // What kept the camera from seeing is mended, or is told again.
  if (sight.get().isBlind) sight.set(blankSight);

  const show = (seen: PoseSight) => {
    sight.set(seen);
    // Without a voice the lines get null, which clears the last one said: it may be spoken again
    // once the voice is back.
    const line = lineOf(game.hasVoice() ? tellPlayer(seen, fightType).voice : null);
    if (line) speakPose(line);
  };

  const judgeFrame = (view: LiftView) => {
    const now = steadyNow();
    // Read once, so that the step and the reps below go by the same answer within a frame.
    const live = game.isCounting();
    body = stepWatch(body, { ...view, fightType, live, now });
    // Takes the `body` of this very frame, so it has to follow `stepWatch`.
    coach = stepCall(coach, { ...body, fightType, now });
    show({
      cue: body.cue ?? "",
      isBlind: false,
      call: coach.call,
      levels: liftLevels({ ...view, fightType }),
      marks: view.pose?.landmarks ?? [],
      frame: { width: view.width, height: view.height },
      frameNumber: view.frame ?? sight.get().frameNumber,
    });

    if (body.ready) void reportCheck({ brightness: body.brightness, distance: body.distanceOk });
    // One call for each rep: with `added` at 2 `onRep` runs twice, and not at all while the game
    // isn't counting.
    for (let rep = 0; live && rep < body.added; rep++) game.onRep();
  };

  return (event) => {
    if (event.kind === "lift") judgeFrame(event.view);
    else if (event.kind === "status") sight.change({ cue: event.text, isBlind: false });
    else if (event.kind === "error") {
      // What was wrong before is told anew, or no longer.
      coach = idleCall;
      // Without levels `tellPlayer` has only the cue to go by, and voices it just for
      // `NO_PICTURE`. `body` stays as it was, so the next frame goes on from there.
      show({ ...blankSight, cue: event.text, isBlind: true });
    }
  };
}
