import { followCameraGrant } from "../../core/fight-media";
import type { DetectEvent } from "./detect-event";
import {
  type DetectMode,
  NO_CAMERA,
  nativeDetectReady,
  subscribeNativeDetect,
} from "./native-detect";
import { retryPoseLoad } from "./retry-pose-load";

type Hear = (event: DetectEvent) => void;

const FAILED: Record<DetectMode, string> = {
  lift: "Pose model did not load.",
  pose: "Pose model did not load.",
  hand: "Hand model did not load.",
  blink: "Face model did not load.",
  laugh: "Face model did not load.",
  look: "Face model did not load.",
  wide: "Face model did not load.",
};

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

/** Hears the detector, whose pose model gets a second and a third chance to load. */
function detect(mode: DetectMode, hear: Hear): () => void {
  if (!nativeDetectReady()) {
    hear({ kind: "error", text: NO_CAMERA });
    return () => {};
  }
  const canRetry = mode === "lift" || mode === "pose";
  let retries = 0;
  let stop = () => {};
  const start = () => {
    stop = subscribeNativeDetect(mode, (event) => {
      if (event.kind !== "error") return hear(event);
      const text = event.text || FAILED[mode];
      if (!canRetry || !retryPoseLoad(text, retries)) return hear({ kind: "error", text });
      retries += 1;
      hear({ kind: "status", text: "Loading the pose" });
      stop();
      start();
    });
  };
  start();
  return () => stop();
}
