import { requestCamera } from "../battlezone/core/fight-media";
import type { ZoneRequest } from "../battlezone/home/battle-zone";
import { showAlert, showAlertWithWay } from "../platform/alert";
import { openAppDetails } from "../platform/keyboard-side/settings-pages";
import { untilMovedOn } from "../platform/moved-on";
import { showPlace } from "./over-live";
import { navigate, type Shell } from "./shell";
import { popShell, setPlace, showsZone } from "./shell-state";

/** Shows Vazuva Vive, which opens what is asked for. */
export function showInZone(shell: Shell, request: ZoneRequest): void {
  const isOverAssistant = shell.navigation.get().overlay.kind === "battlezone";
  shell.zoneRequests.put({ ...request, leadBack: isOverAssistant ? undefined : wayBack(shell) });
  // A second one would show the same fight once more, and leave it for both.
  if (!isOverAssistant) navigate(shell, (state) => showPlace(state, "zone"));
}

export function openFighter(shell: Shell, id: string): void {
  const userId = id.trim();
  if (userId) showInZone(shell, { kind: "fighter", userId });
}

/**
 * Leads to where the user is now, from what they open in Vazuva Vive; nothing if that is right there. What ends while
 * they are elsewhere leads nobody away.
 */
function wayBack(shell: Shell): (() => void) | undefined {
  const { place } = shell.navigation.get();
  if (place === "zone") return;
  return () =>
    navigate(shell, (state) => {
      if (!showsZone(state)) return state;
      return state.history.length > 0 ? popShell(state) : setPlace(state, place);
    });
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
