import { followCameraGrant } from "../../core/fight-media";
import { NO_PICTURE } from "../camera/camera-fault";
import type { DetectEvent } from "./detect-event";
import {
  type DetectMode,
  NO_CAMERA,
  nativeDetectReady,
  subscribeNativeDetect,
} from "./native-detect";
import { retryPoseLoad } from "./retry-pose-load";

type Hear = (event: DetectEvent) => void;

/** The model that looks for it. */
function modelOf(mode: DetectMode): "Pose" | "Hand" | "Face" {
  if (mode === "lift" || mode === "pose") return "Pose";
  return mode === "hand" ? "Hand" : "Face";
}

/** Told until the user lets the app use the camera. */
export const NO_GRANT = "Allow the camera.";

/**
 * Looks through the camera as soon and as long as the user lets it; the answer ends it. Each time it
 * begins anew, so does what `begin` gives: whoever judges what is seen.
 */
export function watchCamera(mode: DetectMode, begin: () => Hear): () => void {
  let stop = () => {};
  let isAllowed = false;
  const stopFollowing = followCameraGrant((allowed) => {
    if (allowed && isAllowed) return;
    isAllowed = allowed;
    stop();
    stop = () => {};
    if (allowed) stop = detect(mode, begin());
    else begin()({ kind: "error", text: NO_GRANT });
  });
  return () => {
    stopFollowing();
    stop();
  };
}

/** Six pictures a second are few: after so long without any, nobody is seen. */
const SILENCE_MS = 1000;
/** The first one waits for the camera and the model, and so does one after news of the detector's own. */
const START_MS = 5000;

/** Hears the detector, whose pose model gets a second and a third chance to load. */
function detect(mode: DetectMode, hear: Hear): () => void {
  if (!nativeDetectReady()) {
    hear({ kind: "error", text: NO_CAMERA });
    return () => {};
  }
  const model = modelOf(mode);
  let retries = 0;
  let silence: ReturnType<typeof setTimeout> | undefined;
  const awaitFrame = (ms: number) => {
    silence = setTimeout(() => hear({ kind: "error", text: NO_PICTURE }), ms);
  };
  let stop = () => {};
  const start = () => {
    awaitFrame(START_MS);
    stop = subscribeNativeDetect(mode, (event) => {
      clearTimeout(silence);
      if (event.kind !== "error") {
        awaitFrame(event.kind === "status" ? START_MS : SILENCE_MS);
        return hear(event);
      }
      const text = event.text || `${model} model did not load.`;
      if (model !== "Pose" || !retryPoseLoad(text, retries)) return hear({ kind: "error", text });
      retries += 1;
      hear({ kind: "status", text: "Loading the pose" });
      stop();
      start();
    });
  };
  start();
  return () => {
    clearTimeout(silence);
    stop();
  };
}
