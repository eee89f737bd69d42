import { haltLiveFrames } from "../../platform/battlezone/frame-tap";
import { stopPoseSpeak } from "../../platform/battlezone/speech";
import { stopNativeDetect } from "../detect/detection";
import { liveVisits } from "./live-visit";

/** Ends everything live at once, before its screen is left: camera, microphone, sound and speech. */
export function releaseLiveVisit(): void {
  stopNativeDetect();
  stopPoseSpeak();
  haltLiveFrames();
  for (const visit of [...liveVisits]) visit.leave();
}
