/**
 * The one door to detection: stages, private zones, fighters and practice know nothing of what lies behind
 * it. Some names have no caller yet; they are promised to whoever builds the next game.
 */

export {
  attachFrameTap,
  haltLiveFrames,
  liveFramesWanted,
  subscribeWant,
} from "../../platform/battlezone/frame-tap";
export { idleWatch, stepWatch } from "./body/watch-step";
export { cameraFault, NO_PICTURE } from "./camera/camera-fault";
export { pictureSentence } from "./coach/coach-sentences";
export { CUE_FAR, CUE_STEP_BACK } from "./coach/cues";
export { runBlinkStep } from "./face/blink-step";
export { measureFace } from "./face/face-measures";
export { facePageHtml } from "./face/face-page";
export { yawOf } from "./face/head-yaw";
export { runLaughStep } from "./face/laugh-step";
export { runLookStep } from "./face/look-step";
export { runWideStep } from "./face/wide-step";
export { FACE_RULES, type FaceMode, gaugeOf } from "./face-rules";
export { blankForm } from "./form/form-read";
export type { GaugeKind } from "./gauge/gauge-dial";
export { freshGaugeHold } from "./gauge/gauge-hold";
export type { GaugeLevels } from "./gauge/gauge-levels";
export { liftGauge } from "./gauge/lift-levels";
export { runCallHold } from "./gestures/call-hold";
export { runGestureStep } from "./gestures/gesture-step";
export { runHandsStep, wristsUp } from "./gestures/hands-step";
export { runLeanStep } from "./gestures/lean-step";
export { runStatueStep, statuePoseOn } from "./gestures/statue-step";
export { startPhase } from "./lift-rules";
export { createCoachLines } from "./readers/coach-lines";
export { type DetectNote, readNativeEvent } from "./readers/detect-event";
export type { FaceSignal } from "./readers/face-signal";
export {
  type DetectMode,
  NO_CAMERA,
  nativeDetectReady,
  stopNativeDetect,
  subscribeNativeDetect,
} from "./readers/native-detect";
export { PoseCall } from "./readers/PoseCall";
export { PoseMarks } from "./readers/PoseMarks";
export { PoseWatch } from "./readers/PoseWatch";
export { ReadGauges } from "./readers/ReadGauges";
export { ReadyLamp } from "./readers/ReadyLamp";
export { retryPoseLoad } from "./readers/retry-pose-load";
export { blankSight, createSight, modelFailure, type PoseSight } from "./readers/sight";
export { tellPlayer } from "./readers/tell-player";
export { useHeldLevels } from "./readers/use-held-levels";
export { NO_GRANT, onNoPicture } from "./readers/watch-camera";
export {
  type HandFrame,
  type PoseJointsFrame,
  ZoneFaceLandmarker,
  ZoneHandGesture,
  ZonePoseLandmarker,
} from "./readers/ZoneReaders";
