/**
 * What the host app's own side brings for Vazuva Vive. Each module, and each of its calls, may be
 * missing.
 */
export interface BattleZoneModules {
  /** Judges nothing, but finds faces, hands and bodies in the pictures of the frame tap. */
  BattleZoneLandmarker: {
    /** Begins to send "BattleZoneDetect" events of one kind. */
    start: (mode: string) => unknown;
    /** Also called when nothing runs. */
    stop: () => unknown;
  };
  /** Sees the pictures of the camera that a live video room sends. */
  BattleZoneFrameTap: {
    /** Sends "BattleZoneFrame" events with the pictures themselves. */
    setCopying: (on: boolean) => unknown;
    /** Hands the pictures to the landmarker. */
    setDetecting: (on: boolean) => unknown;
  };
  BattleZoneSpeak: { say: (text: string) => unknown; stop: () => unknown };
  /** Keeps the screen on. A switch, not a counter. */
  BattleZoneAwake: { acquire: () => unknown; release: () => unknown };
}

export type BattleZoneModule = keyof BattleZoneModules;

/** What a "BattleZoneDetect" event carries: "status", "error", or what was found in a picture. */
export interface DetectPayload {
  kind: string;
  [field: string]: unknown;
}
