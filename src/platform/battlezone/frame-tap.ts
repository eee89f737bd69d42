import { quietly } from "../quietly";
import { scriptText } from "../script-text";
import { createListeners } from "../store";
import { battleZoneModule, hearBattleZone } from "./modules";

/** The camera's own track, as the live video has it. */
export interface CameraTrack {
  kind: string;
  /** Known to phones alone. */
  _setVideoEffect?: (name: string) => void;
}

const EFFECT = "battlezone-frame";

const wants = createListeners<void>();
const receivers = new Set<{ receive: (jpeg: string) => void }>();
let detections = 0;
/** The camera that is looked through. */
let tapped: CameraTrack | null = null;
let lastFrame = "";

/** Whether anybody looks at the camera's pictures, and a tap on its track is of use. */
export const liveFramesWanted = () => receivers.size > 0 || detections > 0;

/** Hears when `liveFramesWanted` may have changed; the answer ends it. */
export const subscribeWant = (listener: () => void) => wants.subscribe(listener);

const tap = () => battleZoneModule("BattleZoneFrameTap");

export const frameTapReady = () => Boolean(tap());

function switchTap(copying: boolean, detecting: boolean) {
  quietly(() => tap()?.setCopying?.(copying));
  quietly(() => tap()?.setDetecting?.(detecting));
}

function syncTap() {
  if (tapped) switchTap(receivers.size > 0, detections > 0);
}

/** One more who needs the detector to see. */
export function retainDetect(): void {
  detections += 1;
  if (detections === 1) wants.tell();
  syncTap();
}

export function releaseDetect(): void {
  detections = Math.max(0, detections - 1);
  if (detections === 0) wants.tell();
  syncTap();
}

/** Stops looking at once; the track keeps its idle effect until it ends. */
export function haltLiveFrames(): void {
  tapped = null;
  clearLiveFrame();
  switchTap(false, false);
}

/** Lets the detector see what this camera sends; the answer ends it. */
export function attachFrameTap(track: CameraTrack | null | undefined): () => void {
  if (!tap() || track?.kind !== "video" || !track._setVideoEffect) return () => {};
  const stopHearing = hearBattleZone("BattleZoneFrameTap", "BattleZoneFrame", (payload) => {
    const { jpeg } = (payload ?? {}) as { jpeg?: unknown };
    if (typeof jpeg === "string" && jpeg) publishLiveFrame(jpeg);
  });
  const detach = () => {
    stopHearing();
    // Another camera may have taken its place.
    if (tapped === track) haltLiveFrames();
  };
  tapped = track;
  syncTap();
  try {
    track._setVideoEffect(EFFECT);
  } catch {
    detach();
    return () => {};
  }
  return detach;
}

/** Gets the camera's pictures, as JPEG in base64; the answer ends it. */
export function subscribeLiveFrames(receive: (jpeg: string) => void): () => void {
  const receiver = { receive };
  receivers.add(receiver);
  wants.tell();
  syncTap();
  if (lastFrame) receive(lastFrame);
  return () => {
    if (!receivers.delete(receiver) || receivers.size > 0) return;
    wants.tell();
    syncTap();
  };
}

/** Hands a picture to the page that looks for faces in a web view, once that is there. */
export const frameScript = (jpeg: string) =>
  `window.bzFrame && window.bzFrame(${scriptText(jpeg)}); true;`;

/** Hands a picture to all who want them, and keeps it for who comes next. */
export function publishLiveFrame(jpeg: string): void {
  lastFrame = jpeg;
  for (const { receive } of [...receivers]) receive(jpeg);
}

/** Whoever comes next waits for a new picture. */
export function clearLiveFrame(): void {
  lastFrame = "";
}
