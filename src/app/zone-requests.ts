import { requestCamera } from "../battlezone/core/fight-media";
import type { ZoneRequest } from "../battlezone/home/battle-zone";
import { showAlert, showAlertWithWay } from "../platform/alert";
import { openAppDetails } from "../platform/keyboard-side/settings-pages";
import { untilTurned } from "../platform/turns";
import { navigate, type Shell } from "./shell";
import { closeOverlay, type Place, type ShellState, setPane, setPlace } from "./shell-state";

/** Shows Vazuva Vive, which opens what is asked for. */
export function showInZone(shell: Shell, request: ZoneRequest): void {
  shell.battleZone.get().requests.put(request);
  navigate(shell, (state) => setPane(closeOverlay(state), 1));
}

export function openFighter(shell: Shell, id: string): void {
  const userId = id.trim();
  if (!userId) return;
  rememberZoneReturn(shell);
  showInZone(shell, { kind: "fighter", userId });
}

const goTo = (shell: Shell, place: Place) => navigate(shell, (state) => setPlace(state, place));

/** Notes where a fight or a fighter was asked for, so that leaving it leads back there. */
export function rememberZoneReturn(shell: Shell): void {
  const state = shell.navigation.get();
  shell.zoneReturnPlace = isOnZone(state) ? null : state.place;
}

export const isOnZone = ({ place, overlay }: ShellState) =>
  place === "zone" && overlay.kind === "none";

/** Leads back to where the fight or the fighter was asked for; false when that was right here. */
export function returnFromZone(shell: Shell): boolean {
  const place = shell.zoneReturnPlace;
  shell.zoneReturnPlace = null;
  if (!place) return false;
  goTo(shell, place);
  return true;
}

const NO_CAMERA = "Allow the camera to open this game.";

let isAskingForCamera = false;

/** Opens a game for practice, when its player lets the camera look. */
export async function tryGame(shell: Shell, game: string): Promise<void> {
  if (isAskingForCamera) return;
  isAskingForCamera = true;
  const isAwaited = untilTurned();
  try {
    const answer = await requestCamera();
    if (!isAwaited()) return;
    if (answer === "granted") {
      shell.zoneReturnPlace = null;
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
