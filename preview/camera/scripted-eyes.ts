import type { DetectMode } from "../../src/battlezone/detect/readers/native-detect";
import { seededNoise } from "../../src/battlezone/detect/testing/noise";
import { playerEvent } from "../../src/battlezone/detect/testing/scripted-player";
import type { CameraEyes } from "../../src/platform/battlezone/modules";
import type { CameraPlayer } from "./camera-player";

const FRAMES_PER_SECOND = 15;

/** Tells of a scripted player as the phone's detector would. */
export const watching =
  (player: Exclude<CameraPlayer, "My camera">): CameraEyes["start"] =>
  (mode, tell) => {
    if (player === "A detector that won't load") {
      const timer = setTimeout(() => tell({ kind: "error", text: "The model did not load." }), 300);
      return () => clearTimeout(timer);
    }
    const noise = seededNoise(1);
    const start = performance.now();
    let frame = 0;
    const timer = setInterval(() => {
      frame += 1;
      const ms = performance.now() - start;
      tell({ ...playerEvent(player, mode as DetectMode, ms, noise), frame });
    }, 1000 / FRAMES_PER_SECOND);
    return () => clearInterval(timer);
  };
