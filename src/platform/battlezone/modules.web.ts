import { createRemembered } from "../remembered";
import { createListeners, createStore } from "../store";
import type { BattleZoneModule, BattleZoneModules, DetectPayload } from "./modules.types";

/** A host app that brings only some of the modules. */
export const missingModules = createRemembered("missing battle zone modules", {
  names: [] as BattleZoneModule[],
});

/** What the app does with the modules, for hands and tests to see. */
export const battleZoneLog = createStore({
  /** The mode of the detection that runs; "" without one. */
  detects: "",
  copying: false,
  detecting: false,
  awake: false,
  spoken: [] as string[],
});

/** The camera's track that the frame tap sits on. */
export const tappedCamera = createStore<MediaStreamTrack | null>(null);

// The phone's tracks take effects of the host app by name; those of browsers are taught to.
if (typeof MediaStreamTrack !== "undefined") {
  Object.assign(MediaStreamTrack.prototype, {
    _setVideoEffect(this: MediaStreamTrack) {
      tappedCamera.set(this);
    },
  });
}

/** Finds something in the camera's pictures, and tells it as the phone's detector does. */
export interface CameraEyes {
  /** The answer ends it. */
  start: (mode: string, tell: (payload: DetectPayload) => void) => () => void;
}

/** The browser has no detector of its own: the page around the app brings one. */
export const cameraEyes = createStore<CameraEyes | null>(null);

const events = createListeners<{ event: string; payload: unknown }>();
let stopEyes = () => {};

function stopDetecting() {
  stopEyes();
  stopEyes = () => {};
  battleZoneLog.change({ detects: "" });
}

const speech = () => (globalThis as { speechSynthesis?: SpeechSynthesis }).speechSynthesis;

let wakeLock: Promise<WakeLockSentinel | undefined> | undefined;

const modules: BattleZoneModules = {
  BattleZoneLandmarker: {
    start(mode) {
      stopDetecting();
      battleZoneLog.change({ detects: mode });
      const tell = (payload: DetectPayload) => {
        // Without the frame tap the detector gets no pictures, but it can still say what is wrong.
        const isOfPicture = payload.kind !== "status" && payload.kind !== "error";
        if (isOfPicture && !battleZoneLog.get().detecting) return;
        events.tell({ event: "BattleZoneDetect", payload });
      };
      stopEyes = cameraEyes.get()?.start(mode, tell) ?? stopEyes;
    },
    stop: stopDetecting,
  },
  BattleZoneFrameTap: {
    setCopying: (copying) => battleZoneLog.change({ copying }),
    setDetecting: (detecting) => battleZoneLog.change({ detecting }),
  },
  BattleZoneSpeak: {
    say(text) {
      battleZoneLog.change({ spoken: [...battleZoneLog.get().spoken, text] });
      speech()?.cancel();
      speech()?.speak(Object.assign(new SpeechSynthesisUtterance(text), { lang: "en" }));
    },
    stop: () => speech()?.cancel(),
  },
  BattleZoneAwake: {
    acquire() {
      battleZoneLog.change({ awake: true });
      // The browser ends the lock when its page is hidden, and refuses it when the battery is low.
      releaseWakeLock();
      wakeLock = navigator.wakeLock?.request("screen").catch(() => undefined);
    },
    release() {
      battleZoneLog.change({ awake: false });
      releaseWakeLock();
    },
  },
};

function releaseWakeLock() {
  void wakeLock?.then((lock) => lock?.release());
  wakeLock = undefined;
}

export const battleZoneModule = <M extends BattleZoneModule>(
  name: M,
): Partial<BattleZoneModules[M]> | undefined =>
  missingModules.get().names.includes(name) ? undefined : modules[name];

export const hearBattleZone = (
  _name: BattleZoneModule,
  event: string,
  hear: (payload: unknown) => void,
): (() => void) =>
  events.subscribe((told) => {
    if (told.event === event) hear(told.payload);
  });
