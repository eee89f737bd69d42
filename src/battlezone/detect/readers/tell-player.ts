import { NO_PICTURE } from "../camera/camera-fault";
import { blankCall, type CoachCall } from "../coach/coach-call";
import { coachCue, pictureSentence } from "../coach/coach-sentences";
import { liftGauge } from "../gauge/lift-levels";
import { modelFailure, type PoseSight } from "./sight";

/** What a body game tells somebody before their camera: each thing in one place, and all of one mind. */
interface Told {
  /** For the line below the stage; "" when all is well, null where another place tells it already. */
  line: string | null;
  /** For the plate over the picture. */
  plate: CoachCall;
  /** What the coach says aloud. */
  voice: string;
}

export function tellPlayer(sight: PoseSight, fightType: string): Told {
  const { cue, call, levels } = sight;
  if (!levels) {
    const line = modelFailure(sight) ? null : cue || NO_PICTURE;
    // Whoever was playing stands too far away to read it.
    return { line, plate: blankCall, voice: cue === NO_PICTURE ? cue : "" };
  }
  // A lamp has no words for the picture: the line says why it is red, and the plate keeps to the form.
  const hasLamp = liftGauge(fightType);
  const isCueOfLamp = hasLamp && pictureSentence(cue);
  const isCallOfLamp = hasLamp && pictureSentence(call.word);
  const plate = isCueOfLamp || isCallOfLamp ? { ...call, word: "" } : call;
  const isToldElsewhere = !isCueOfLamp && (plate.word !== "" || coachCue(cue));
  // A call outlasts what it was about for a moment.
  const voice = isCueOfLamp === isCallOfLamp ? call.speak : "";
  return { line: isToldElsewhere ? null : cue, plate, voice };
}
