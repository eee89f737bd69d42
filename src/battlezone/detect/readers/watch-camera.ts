import { createListeners } from "../../../platform/store";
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

/** How long after a failure the detector is started again, and the camera asked for while it sends nothing. */
const AGAIN_MS = 4000;

const misses = createListeners<void>();

/** Hears every few seconds that no picture comes: no phone says so of a camera that another app has taken. */
export const onNoPicture = misses.subscribe;

/** Hears the detector for as long as it is wanted, whatever fails meanwhile. */
function detect(mode: DetectMode, hear: Hear): () => void {
  if (!nativeDetectReady()) {
    hear({ kind: "error", text: NO_CAMERA });
    return () => {};
  }
  const model = modelOf(mode);
  let retries = 0;
  let next: ReturnType<typeof setTimeout> | undefined;
  let stop = () => {};
  const after = (ms: number, act: () => void) => {
    clearTimeout(next);
    next = setTimeout(act, ms);
  };

  const awaitFrame = (ms: number) =>
    after(ms, () => {
      hear({ kind: "error", text: NO_PICTURE });
      after(AGAIN_MS, missPicture);
    });
  const missPicture = () => {
    misses.tell();
    after(AGAIN_MS, missPicture);
  };

  const start = () => {
    stop();
    awaitFrame(START_MS);
    stop = subscribeNativeDetect(mode, (event) => {
      if (event.kind !== "error") {
        awaitFrame(event.kind === "status" ? START_MS : SILENCE_MS);
        return hear(event);
      }
      const text = event.text || `${model} model did not load.`;
      if (model === "Pose" && retryPoseLoad(text, retries)) {
        retries += 1;
        hear({ kind: "status", text: "Loading the pose" });
        return start();
      }
      hear({ kind: "error", text });
      after(AGAIN_MS, start);
    });
  };
  start();
  return () => {
    clearTimeout(next);
    stop();
  };
}
