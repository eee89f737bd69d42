import { useEffect, useState } from "react";
import { onAppFocus } from "../../platform/app-life/app-state";
import { openAppDetails } from "../../platform/keyboard-side/settings-pages";
import {
  askPermission,
  askPermissions,
  askUnlessPutOff,
  hasPermission,
} from "../../platform/permissions";
import type { RequestAnswer } from "../../platform/permissions.types";
import { createListeners } from "../../platform/store";

/** What Vazuva Vive may use of the phone. */
export interface FightMediaGrants {
  camera: boolean;
  mic: boolean;
}

const NO_GRANTS: FightMediaGrants = { camera: false, mic: false };

const listeners = createListeners<FightMediaGrants>();
let grants = NO_GRANTS;

/**
 * Hears the grants each time they are read, whether or not they changed. They are read anew whenever the
 * user comes back: a refusal can be put right in the phone's settings.
 */
export function subscribeFightMedia(hear: (grants: FightMediaGrants) => void): () => void {
  const stopHearing = listeners.subscribe(hear);
  const stopWatching = onAppFocus(() => void readFightMedia());
  return () => {
    stopHearing();
    stopWatching();
  };
}

function broadcast(read: FightMediaGrants): FightMediaGrants {
  grants = read;
  listeners.tell(read);
  return read;
}

export async function readFightMedia(): Promise<FightMediaGrants> {
  try {
    const [camera, mic] = await Promise.all([hasPermission("camera"), hasPermission("microphone")]);
    return broadcast({ camera, mic });
  } catch {
    return NO_GRANTS;
  }
}

const WHY_CAMERA = {
  title: "Camera for the fight",
  message: "Vazuva Vive needs the camera before a fight starts.",
  buttonPositive: "Allow",
  buttonNegative: "Deny",
};

async function cameraBy(ask: typeof askUnlessPutOff): Promise<RequestAnswer> {
  if ((await readFightMedia()).camera) return "granted";
  const answer = await ask("camera", WHY_CAMERA).catch(() => "denied" as const);
  return (await readFightMedia()).camera ? "granted" : answer;
}

/** For a press: asks for the camera. */
export const requestCamera = () => cameraBy(askPermission);

/** Whether the camera may be used, after asking for it: not again, once the user has said "Deny". */
export const askCamera = async (): Promise<boolean> =>
  (await cameraBy(askUnlessPutOff)) === "granted";

/** For a press: once the phone no longer asks, only its settings lead on. */
export async function allowCamera(): Promise<void> {
  if ((await requestCamera()) === "not_asked") await openAppDetails();
}

/** For a press on the microphone: whether it may be used, after asking for it. */
export async function allowMic(): Promise<boolean> {
  if ((await readFightMedia()).mic) return true;
  const answer = await askPermission("microphone").catch(() => "denied" as const);
  if (answer === "not_asked") await openAppDetails();
  return (await readFightMedia()).mic;
}

/** Asks for camera and microphone in one go, unless both are there. */
export async function askFightMedia(): Promise<FightMediaGrants> {
  const before = await readFightMedia();
  if (before.camera && before.mic) return before;
  try {
    const { camera, microphone } = await askPermissions(["camera", "microphone"]);
    return broadcast({ camera: camera === "granted", mic: microphone === "granted" });
  } catch {
    return before;
  }
}

/** Tells whether the camera may be used, now and after every later reading, until it is stopped. */
export function followCameraGrant(callback: (camera: boolean) => void): () => void {
  let isStopped = false;
  const tell = ({ camera }: FightMediaGrants) => {
    if (!isStopped) callback(camera);
  };
  // The first reading is told by its own answer, not by its broadcast too.
  let stopListening = () => {};
  void readFightMedia().then((read) => {
    tell(read);
    if (!isStopped) stopListening = subscribeFightMedia(tell);
  });
  return () => {
    isStopped = true;
    stopListening();
  };
}

/** Both grants as a screen sees them while it shows, and the way to ask for them. */
export function useFightMedia() {
  const [shown, setShown] = useState(grants);
  useEffect(() => {
    const stop = subscribeFightMedia(setShown);
    void readFightMedia();
    return stop;
  }, []);
  return { grants: shown, ask: askFightMedia };
}
