import { releaseDetect, retainDetect } from "../../../platform/battlezone/frame-tap";
import { battleZoneModule, hearBattleZone } from "../../../platform/battlezone/modules";
import { quietly } from "../../../platform/quietly";
import type { FaceMode } from "../face-rules";
import { type DetectEvent, readNativeEvent } from "./detect-event";

/** What the detector is to look for. */
export type DetectMode = "lift" | "pose" | "hand" | FaceMode;

export const NO_CAMERA = "Could not open the camera.";

const landmarker = () => battleZoneModule("BattleZoneLandmarker");

/** Whether this phone can look for anything. */
export const nativeDetectReady = () =>
  Boolean(landmarker()?.start && battleZoneModule("BattleZoneFrameTap"));

/** Ends whatever detection runs. */
export const stopNativeDetect = () => quietly(() => landmarker()?.stop?.());

/** Starts the detection, and tells what it finds; the answer ends it. Only one runs at a time. */
export function subscribeNativeDetect(
  mode: DetectMode,
  listener: (event: DetectEvent) => void,
): () => void {
  const module = landmarker();
  if (!module?.start) {
    listener({ kind: "error", text: NO_CAMERA });
    return () => {};
  }
  retainDetect();
  const stopHearing = hearBattleZone("BattleZoneLandmarker", "BattleZoneDetect", (payload) => {
    const event = readNativeEvent(payload);
    if (event) listener(event);
  });
  let isLive = true;
  const stop = () => {
    if (!isLive) return;
    isLive = false;
    stopHearing();
    releaseDetect();
    stopNativeDetect();
  };
  const fail = () => {
    if (!isLive) return;
    stop();
    listener({ kind: "error", text: NO_CAMERA });
  };
  try {
    // Some modules throw, others tell of a failure later.
    void Promise.resolve(module.start(mode)).catch(fail);
  } catch {
    fail();
  }
  return stop;
}
