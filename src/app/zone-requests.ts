import { requestCamera } from "../battlezone/core/fight-media";
import type { ZoneRequest } from "../battlezone/home/battle-zone";
import { showAlert, showAlertWithWay } from "../platform/alert";
import { openAppDetails } from "../platform/keyboard-side/settings-pages";
import { untilMovedOn } from "../platform/moved-on";
import { showPlace } from "./over-live";
import { navigate, type Shell } from "./shell";
import { type Place, popShell, setPlace, showsZone } from "./shell-state";

/** Shows Vazuva Vive, which opens what is asked for. */
export function showInZone(shell: Shell, request: ZoneRequest): void {
  const { overlay, place } = shell.navigation.get();
  // Over the assistant it is open as well: a second one would show the same fight, and leave it for both.
  const isOverAssistant = overlay.kind === "battlezone";
  const isThere = isOverAssistant || place === "zone";
  const leadBack = isThere ? undefined : () => leaveZone(shell, place);
  shell.zoneRequests.put({ ...request, leadBack });
  if (!isOverAssistant) navigate(shell, (state) => showPlace(state, "zone"));
}

/** Leads back to where something of Vazuva Vive was asked for, but nobody away who is elsewhere by then. */
const leaveZone = (shell: Shell, askedAt: Place) =>
  navigate(shell, (state) => {
    if (!showsZone(state)) return state;
    return state.history.length > 0 ? popShell(state) : setPlace(state, askedAt);
  });

export function openFighter(shell: Shell, id: string): void {
  const userId = id.trim();
  if (userId) showInZone(shell, { kind: "fighter", userId });
}

const NO_CAMERA = "Allow the camera to open this game.";

let isAskingForCamera = false;

/** Opens a game for practice, when its player lets the camera look. */
export async function tryGame(shell: Shell, game: string): Promise<void> {
  if (isAskingForCamera) return;
  isAskingForCamera = true;
  const isWanted = untilMovedOn();
  try {
    const answer = await requestCamera();
    if (!isWanted()) return;
    if (answer === "granted") {
      showInZone(shell, { kind: "game", game });
    } else if (answer === "not_asked") {
      // The phone has shown no question, and never will again.
      showAlertWithWay("Camera", NO_CAMERA, "Open settings", () => void openAppDetails());
    } else {
      showAlert("Camera", NO_CAMERA);
    }
  } finally {
    isAskingForCamera = false;
  }
}
