import type { CameraEyes } from "../../src/platform/battlezone/modules";
import { cameraPlayer } from "./camera-player";

/** The phone's detector: it sees whoever is chosen, also when that changes meanwhile. */
export const previewEyes: CameraEyes = {
  start(mode, tell) {
    let stop = () => {};
    const begin = async () => {
      stop();
      let isOver = false;
      stop = () => {
        isOver = true;
      };
      const { name } = cameraPlayer.get();
      // The app starts without them, and most visits need neither.
      const watch =
        name === "My camera"
          ? (await import("./own-eyes")).watchVisitor
          : (await import("./scripted-eyes")).watching(name);
      if (!isOver) stop = watch(mode, tell);
    };
    void begin();
    const stopFollowing = cameraPlayer.subscribe(() => void begin());
    return () => {
      stopFollowing();
      stop();
    };
  },
};
