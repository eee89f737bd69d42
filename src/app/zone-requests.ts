import { askCamera } from "../battlezone/core/fight-media";
import { NOTHING_ASKED } from "../battlezone/home/zone-requests";
import { showAlert } from "../platform/alert";
import { navigate, type Shell } from "./shell";
import { closeOverlay, type Place, type ShellState, setPane, setPlace } from "./shell-state";

/** Whatever else is asked for takes the place of a game that is on. */
const NO_GAME = { practiceToken: 0 };

/** Asks Vazuva Vive for a fight, or for the list of fights with "". */
export const requestFight = (shell: Shell, fightZoneId: string) =>
  shell.zoneIntents.change({ ...NO_GAME, fightToken: ++shell.zoneRequests.fights, fightZoneId });

export const requestZoneProfile = (shell: Shell) =>
  shell.zoneIntents.change({
    ...NO_GAME,
    profileToken: shell.zoneIntents.get().profileToken + 1,
  });

export const showZone = (shell: Shell) =>
  navigate(shell, (state) => setPane(closeOverlay(state), 1));

export function openFighter(shell: Shell, userId: string): void {
  const fighterUserId = userId.trim();
  if (!fighterUserId) return;
  shell.zoneIntents.change({
    ...NO_GAME,
    fighterToken: ++shell.zoneRequests.fighters,
    fighterUserId,
  });
  rememberZoneReturn(shell);
  goTo(shell, "zone");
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
  // Whatever was open has been left: a screen that is mounted anew must not open it again.
  shell.zoneIntents.change({ fightToken: 0, fightZoneId: "", fighterToken: 0, fighterUserId: "" });
  if (!place) return false;
  goTo(shell, place);
  return true;
}

/** What was asked for has been followed, or came too late: nobody finds it at the next visit. */
export const forgetZoneRequests = (shell: Shell) => shell.zoneIntents.set(NOTHING_ASKED);

let isAskingForCamera = false;

/** Opens a game for practice, when its player lets the camera look. */
export async function tryGame(shell: Shell, gameId: string): Promise<void> {
  if (isAskingForCamera) return;
  isAskingForCamera = true;
  try {
    if (await askCamera()) {
      shell.zoneIntents.change({ practiceToken: Date.now(), practiceGame: gameId });
      shell.zoneReturnPlace = null;
      goTo(shell, "zone");
    } else {
      showAlert("Camera", "Allow the camera to open this game.");
    }
  } finally {
    isAskingForCamera = false;
  }
}

export const closePractice = (shell: Shell) => shell.zoneIntents.change(NO_GAME);
