import type { PlayerName } from "../../src/battlezone/detect/testing/scripted-player";
import { createRemembered } from "../../src/platform/remembered";

/** Who is before the phone's camera: a scripted player, or the visitor. */
export type CameraPlayer = PlayerName | "My camera" | "A detector that won't load";

export const cameraPlayer = createRemembered("camera player", { name: "Squats" as CameraPlayer });
