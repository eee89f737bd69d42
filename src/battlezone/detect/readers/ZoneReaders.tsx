import { useSteady } from "../../../platform/steady";
import { steadyNow } from "../../../platform/steady-clock";
import { FACE_RULES, type FaceMode } from "../face-rules";
import { runGestureStep } from "../gestures/gesture-step";
import type { DetectNote, PoseJoints } from "./detect-event";
import { type FaceSignal, faceSignal } from "./face-signal";
import { useCameraWatch } from "./use-camera-watch";

// They draw nothing: a screen places the one that its game needs, with a key for each match.

interface ReaderProps<Frame> {
  /** Out of sight it rests all the same. */
  isActive: boolean;
  onFrame: (frame: Frame) => void;
  /** Hears why there are no frames. Nobody is judged by that. */
  onNote: (note: DetectNote) => void;
}

export function ZoneFaceLandmarker({
  mode = "blink",
  isActive,
  ...hearers
}: ReaderProps<FaceSignal> & { mode?: FaceMode }) {
  const latest = useSteady(hearers);
  useCameraWatch(mode, isActive, () => {
    const judge = FACE_RULES[mode].judge();
    return (event) => {
      if (event.kind === "face") latest.onFrame(faceSignal(judge, event.raw, steadyNow()));
      else if ("text" in event) latest.onNote(event);
    };
  });
  return null;
}

export type HandFrame = ReturnType<typeof runGestureStep>;

export function ZoneHandGesture({ isActive, ...hearers }: ReaderProps<HandFrame>) {
  const latest = useSteady(hearers);
  useCameraWatch("hand", isActive, () => (event) => {
    if (event.kind === "hand") latest.onFrame(runGestureStep(event.sample));
    else if ("text" in event) latest.onNote(event);
  });
  return null;
}

export type PoseJointsFrame = PoseJoints & { issue: string };

export function ZonePoseLandmarker({ isActive, ...hearers }: ReaderProps<PoseJointsFrame>) {
  const latest = useSteady(hearers);
  useCameraWatch("pose", isActive, () => (event) => {
    if (event.kind === "pose") latest.onFrame({ ...event.joints, issue: event.issue });
    else if ("text" in event) latest.onNote(event);
  });
  return null;
}
