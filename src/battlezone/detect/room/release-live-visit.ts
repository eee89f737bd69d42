import { liveVisits } from "./live-visit";

/** Ends everything live at once, before its screen is left: camera, microphone and sound. */
export function releaseLiveVisit(): void {
  for (const visit of [...liveVisits]) visit.leave();
}
