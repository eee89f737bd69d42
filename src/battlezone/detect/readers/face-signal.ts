import { runBlinkStep } from "../face/blink-step";
import { measureFace } from "../face/face-measures";
import type { FaceRaw, FaceReading } from "../face/face-reading";
import { runLaughStep } from "../face/laugh-step";
import { runLookStep } from "../face/look-step";
import { runWideStep } from "../face/wide-step";
import {
  type BlinkRead,
  type GaugeLevels,
  lookLevels,
  smileLevels,
  targetLevels,
} from "../gauge/gauge-levels";
import { noteAim } from "../gauge/note-aim";
import { noteSpread } from "../gauge/note-spread";

/** What a face game learns of one frame. */
export interface FaceSignal {
  inFrame: boolean;
  /** The verdict stands in the field of the game that is played; the others are false. */
  blink: boolean;
  laugh: boolean;
  away: boolean;
  wide: boolean;
  /** The line to show; "" when all is well. */
  issue: string;
  detail: string;
  /** Of the blink game. */
  read?: BlinkRead;
  /** Of all games but the wide mouth. */
  meters?: GaugeLevels;
}

const UNSEEN = { blink: false, laugh: false, away: false, wide: false };

type Judged = Partial<FaceSignal> & Pick<FaceSignal, "inFrame" | "issue" | "detail">;

/** Judges a face frame by frame, and remembers what it needs of those before. */
export type FaceJudge = (reading: FaceReading) => Judged;

export function judgeBlink(): FaceJudge {
  const judge = remembering(runBlinkStep);
  const spreadOf = spreads();
  return (reading) => {
    const { leftBlink, rightBlink, eyePx, faceLuma: luma } = reading;
    const face = isSeen(reading);
    const read = { eyePx, luma, face, ...spreadOf(reading, leftBlink, rightBlink, face) };
    return { ...judge(reading), read, meters: targetLevels(read) };
  };
}

export function judgeLaugh(): FaceJudge {
  const judge = remembering(runLaughStep);
  const spreadOf = spreads();
  return (reading) => {
    const { smile, mouthPx, faceLuma: luma } = reading;
    const face = isSeen(reading);
    const steadiness = spreadOf(reading, smile, smile, face);
    return { ...judge(reading), meters: smileLevels({ mouthPx, luma, face, ...steadiness }) };
  };
}

export function judgeLook(): FaceJudge {
  const judge = remembering(runLookStep);
  const spreadOf = spreads();
  let aim: ReturnType<typeof noteAim> | null = null;
  return (reading) => {
    const { yaw } = reading;
    const face = isSeen(reading);
    aim = noteAim(aim?.state ?? null, yaw, face);
    const { spread } = spreadOf(reading, yaw ?? 0, yaw ?? 0, face && yaw !== null);
    const { base, ready } = aim;
    return { ...judge(reading), meters: lookLevels({ face, yaw, base, spread, ready }) };
  };
}

export const judgeWide = (): FaceJudge => remembering(runWideStep);

/** A rule that keeps its own state from frame to frame. */
function remembering<State, Result extends Judged & { state: State }>(
  step: (state: State | null, reading: FaceReading) => Result,
) {
  let memory: State | null = null;
  return (reading: FaceReading): Omit<Result, "state"> => {
    const { state, ...verdict } = step(memory, reading);
    memory = state;
    return verdict;
  };
}

function spreads() {
  let memory: Parameters<typeof noteSpread>[0] = null;
  return ({ now }: FaceReading, left: number, right: number, isKnown: boolean) => {
    const { state, spread, ready } = noteSpread(memory, now, left, right, isKnown);
    memory = state;
    return { spread, ready };
  };
}

const isSeen = ({ face, black }: FaceReading) => face && !black;

/** What a judge makes of one frame. */
export const faceSignal = (judge: FaceJudge, raw: FaceRaw, now: number): FaceSignal => ({
  ...UNSEEN,
  ...judge(measureFace(raw, now)),
});
