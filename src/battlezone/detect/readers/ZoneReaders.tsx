import { useSteady } from "../../../platform/steady";
import { FACE_RULES, type FaceMode } from "../face-rules";
import { runGestureStep } from "../gestures/gesture-step";
import type { PoseJoints } from "./detect-event";
import { type FaceSignal, faceSignal } from "./face-signal";
import { useCameraWatch } from "./use-camera-watch";

// They draw nothing: a screen places the one that its game needs, with a key for each match.

interface ReaderProps<Frame> {
  /** Out of sight it rests all the same. */
  isActive: boolean;
  /** Hears of each camera frame, and of what keeps the camera from seeing any. */
  onFrame: (frame: Frame) => void;
}

export function ZoneFaceLandmarker({
  mode = "blink",
  isActive,
  onFrame,
}: ReaderProps<FaceSignal> & { mode?: FaceMode }) {
  const latest = useSteady({ onFrame });
  useCameraWatch(mode, isActive, () => {
    const judge = FACE_RULES[mode].judge();
    return (event) => {
      const signal = faceSignal(judge, event, Date.now());
      if (signal) latest.onFrame(signal);
    };
  });
  return null;
}

export type HandFrame = ReturnType<typeof runGestureStep>;

export function ZoneHandGesture({ isActive, onFrame }: ReaderProps<HandFrame>) {
  const latest = useSteady({ onFrame });
  useCameraWatch("hand", isActive, () => (event) => {
    if (event.kind === "hand") latest.onFrame(runGestureStep(event.sample));
    else if (event.kind === "error" || event.kind === "status") {
      latest.onFrame({ shape: "unclear", issue: event.text, detail: "" });
    }
  });
  return null;
}

export type PoseJointsFrame = PoseJoints & { issue: string };

const NO_JOINTS: PoseJoints = {
  nose: null,
  leftWrist: null,
  rightWrist: null,
  leftShoulder: null,
  rightShoulder: null,
  leftHip: null,
  rightHip: null,
};

export function ZonePoseLandmarker({ isActive, onFrame }: ReaderProps<PoseJointsFrame>) {
  const latest = useSteady({ onFrame });
  useCameraWatch("pose", isActive, () => (event) => {
    if (event.kind === "pose") latest.onFrame({ ...event.joints, issue: event.issue });
    else if (event.kind === "error" || event.kind === "status") {
      latest.onFrame({ ...NO_JOINTS, issue: event.text });
    }
  });
  return null;
}
