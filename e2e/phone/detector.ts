/** What a phone brings for Vazuva Vive: it sees who is before the camera, and speaks. */
import type { DetectMode } from "../../src/battlezone/detect/readers/native-detect";
import { seededNoise } from "../../src/battlezone/detect/testing/noise";
import { type PlayerName, playerEvent } from "../../src/battlezone/detect/testing/scripted-player";
import type { BattleZoneModules } from "../../src/platform/battlezone/modules.types";
import type { createMedia } from "./media";

const FRAMES_PER_SECOND = 15;

/** `tell` raises an event in the app, `open` names whatever the phone has opened and not closed yet. */
export function createDetector(
  tell: (event: string, payload: object) => void,
  media: ReturnType<typeof createMedia>,
  open: Map<string, string>,
) {
  const noise = seededNoise(1);
  const spoken: string[] = [];
  let player: PlayerName = "Squats";
  let start = 0;
  let isTapped = false;
  let frames: ReturnType<typeof setInterval> | undefined;

  const look = (mode: string) => {
    if (!isTapped || !media.isFilmedWith("battlezone-frame")) return;
    tell(
      "BattleZoneDetect",
      playerEvent(player, mode as DetectMode, performance.now() - start, noise),
    );
  };
  const stop = () => {
    clearInterval(frames);
    open.delete("detector");
  };

  const modules: { [Name in keyof BattleZoneModules]: BattleZoneModules[Name] } = {
    BattleZoneLandmarker: {
      start(mode) {
        stop();
        open.set("detector", "detector");
        start = performance.now();
        frames = setInterval(() => look(mode), 1000 / FRAMES_PER_SECOND);
      },
      stop,
    },
    BattleZoneFrameTap: {
      setCopying() {},
      setDetecting(isOn) {
        isTapped = isOn;
      },
    },
    BattleZoneSpeak: {
      say(text) {
        spoken.push(text);
        open.set("speech", "speech");
      },
      stop: () => open.delete("speech"),
    },
    BattleZoneAwake: {
      acquire: () => open.set("screen", "screen"),
      release: () => open.delete("screen"),
    },
  };

  return {
    modules,
    /** Everything that was said so far. */
    spoken,
    /** Puts somebody before the camera. */
    film(name: PlayerName) {
      player = name;
      start = performance.now();
    },
  };
}
