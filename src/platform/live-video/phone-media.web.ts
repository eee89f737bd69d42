import { askPermission } from "../permissions";
import type { Permission } from "../permissions.types";
import { openDrawnCamera } from "./drawn-camera";

let isTaken = false;

/**
 * Makes the page's camera and microphone those of the phone: its questions come first, and a machine
 * without a camera has a drawn one.
 */
export function takePhoneMedia(): void {
  if (isTaken) return;
  isTaken = true;
  const { mediaDevices } = navigator;
  const openReal = mediaDevices.getUserMedia.bind(mediaDevices);
  mediaDevices.getUserMedia = async (wanted = {}) => {
    if (wanted.audio) await demand("microphone");
    if (wanted.video) await demand("camera");
    try {
      return await openReal(wanted);
    } catch (error) {
      if (!wanted.video || wanted.audio || !isMissing(error)) throw error;
      return openDrawnCamera(wanted.video);
    }
  };
}

/** Without any camera, Safari says that none is as it was asked for. */
const isMissing = (error: unknown) =>
  ["NotFoundError", "OverconstrainedError"].includes((error as DOMException).name);

async function demand(permission: Permission): Promise<void> {
  if ((await askPermission(permission)) === "granted") return;
  throw new DOMException("Permission denied.", "NotAllowedError");
}
