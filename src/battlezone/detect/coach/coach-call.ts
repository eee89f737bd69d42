import { KNEES } from "../body/landmarks";
import type { FormRead } from "../form/form-read";
import { rulesOf } from "../lift-rules";
import { coachCue, cueWord, GO_NOW } from "./coach-sentences";
import { COME_CLOSER, CUE_HOLD_STILL, CUE_KNEES_APART, type Cue, STEP_BACK } from "./cues";
import { faultWord, KEEP_FEET } from "./fault-words";

/** The one short call on the plate over the camera. */
export interface CoachCall {
  word: string;
  /** What to say aloud; empty when the call is silent. */
  speak: string;
  /** Form in steps of ten percent. */
  accuracy: number | null;
  /** Body points out of line. */
  bad: readonly number[];
}

interface CoachState {
  call: CoachCall;
  /** Another call that waits to be shown, and since when it has stayed the same. */
  pending: CoachCall | null;
  pendingAt: number;
  lastRepAt: number | null;
  /** Another accuracy that waits to be shown. */
  accuracyPending: number | null;
  /** When the shown accuracy was taken, or when the waiting one began. */
  accuracyAt: number;
}

/** What the watch step made of one frame. */
export interface CoachFrame {
  fightType: string;
  cue: Cue | "" | null;
  form: FormRead;
  added: number;
  phase: string;
  now: number;
}

/** A change must last this long before it replaces what is shown. */
const CALL_HOLD_MS = 2000;
/** Reps that follow each other faster than this are called out. */
const FAST_MS = 1000;

export const blankCall: CoachCall = { word: "", speak: "", accuracy: null, bad: [] };

export const idleCall: CoachState = {
  call: blankCall,
  pending: null,
  pendingAt: 0,
  lastRepAt: null,
  accuracyPending: null,
  accuracyAt: 0,
};

export function stepCall(state: CoachState, frame: CoachFrame): CoachState {
  const { now } = frame;
  const accuracy = holdAccuracy(state, frame);
  const wanted = wantedCall(state, frame);
  const next = { ...state, ...accuracy, lastRepAt: frame.added > 0 ? now : state.lastRepAt };
  const shown = next.call;

  if (wanted.word === shown.word) {
    const bad = wanted.bad.length > 0 || !shown.word ? wanted.bad : shown.bad;
    return { ...next, call: { ...shown, speak: wanted.speak, bad }, pending: null };
  }
  const { pending } = state;
  const waiting = pending?.word === wanted.word && pending.speak === wanted.speak;
  const lasted = waiting && now - state.pendingAt >= CALL_HOLD_MS;
  const brief = shown.word === KEEP_FEET || (shown.word === CUE_HOLD_STILL && wanted.word);
  if (!shown.word || brief || lasted) {
    return { ...next, call: { ...wanted, accuracy: shown.accuracy }, pending: null };
  }
  return { ...next, pending: wanted, pendingAt: waiting ? state.pendingAt : now };
}

/** What the coach would call if only this frame counted; its accuracy is held apart. */
function wantedCall(state: CoachState, frame: CoachFrame): CoachCall {
  const { fightType, cue, form, added, now, phase } = frame;
  const call = (word: string, speak = word, bad: readonly number[] = []) => ({
    ...blankCall,
    word,
    speak,
    bad,
  });

  const word = cue && cueWord(cue);
  if (word) return call(word, word, cue === CUE_KNEES_APART ? KNEES : []);
  if (form.bad.length > 0) {
    const fault = faultWord(rulesOf(fightType).faultWords, form.bad);
    return call(fault, fault === KEEP_FEET ? "" : fault, form.bad);
  }
  const tooFast = added > 0 && state.lastRepAt !== null && now - state.lastRepAt < FAST_MS;
  if (tooFast) return call("Too fast. Slow down.");
  if (cue && coachCue(cue)) {
    // "Stand still" is said once the pose is held, not to someone still getting into it.
    const silent = cue === CUE_HOLD_STILL && !phase.startsWith("wait:");
    return call(cue, silent ? "" : cue);
  }
  const moved = state.call.word === COME_CLOSER || state.call.word === STEP_BACK;
  return call(moved ? GO_NOW : "");
}

function holdAccuracy(
  { call, accuracyPending, accuracyAt }: CoachState,
  { form, now }: CoachFrame,
): Pick<CoachState, "call" | "accuracyPending" | "accuracyAt"> {
  const accuracy = form.accuracy === null ? null : Math.round(form.accuracy / 10) * 10;
  if (accuracy === call.accuracy) return { call, accuracyPending: null, accuracyAt };
  const waiting = accuracy === accuracyPending;
  if (call.accuracy === null || (waiting && now - accuracyAt >= CALL_HOLD_MS)) {
    return { call: { ...call, accuracy }, accuracyPending: null, accuracyAt: now };
  }
  return { call, accuracyPending: accuracy, accuracyAt: waiting ? accuracyAt : now };
}
