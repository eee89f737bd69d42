/** Requests to open something that come from outside the app, and wait until the user is in. */
import { inviteTokenFromUrl } from "../services/rooms/room-invite";
import { showOverlay, showPlace } from "./over-live";
import { emptyParkedIntents, type LandedShare, type ParkedIntents } from "./parked-intents";
import { navigate, type Shell } from "./shell";
import { type Overlay, overlayHoldsLaunch, updateShare } from "./shell-state";
import { showInZone } from "./zone-requests";

const launchHolds = (shell: Shell) => overlayHoldsLaunch(shell.navigation.get().overlay.kind);

const isFree = (shell: Shell) => shell.config.get().auth_device_key !== "" && !launchHolds(shell);

const show = (shell: Shell, overlay: Overlay) =>
  navigate(shell, (state) => showOverlay(state, overlay));

/** Opens it as soon as the user is in. */
function open(shell: Shell, intent: Partial<ParkedIntents>): void {
  Object.assign(shell.parked, intent);
  replayParked(shell);
}

export const openFight = (shell: Shell, fightId: string) =>
  open(shell, { fightId: fightId.trim() });

export const openZoneProfile = (shell: Shell) => open(shell, { zoneProfile: true });

export const openRoom = (shell: Shell, roomId: string) => open(shell, { roomId });

/** Takes a link, or any text that holds a room's invite token. */
export function openInvite(shell: Shell, text: string): void {
  const inviteToken = inviteTokenFromUrl(text);
  if (inviteToken) open(shell, { inviteToken });
}

export const openFriends = (shell: Shell, friends: ParkedIntents["friends"]) =>
  open(shell, { friends });

/** A find is not worth waiting for: it is in the library. */
export function openFind(shell: Shell, findId: string): void {
  if (isFree(shell)) show(shell, { kind: "finds", findId, askedAt: Date.now() });
}

export function openCuratorix(shell: Shell): void {
  if (!isFree(shell)) return;
  const placeAskedAt = Date.now();
  navigate(shell, (state) => ({ ...showPlace(state, "curatorix"), placeAskedAt }));
}

/**
 * Opens the card of a share, or updates it with what has become of it. A card that the user has left
 * meanwhile doesn't come back.
 */
export function showLanding(shell: Shell, landing: LandedShare, isUpdate: boolean): void {
  const { parked, navigation } = shell;
  const card = { kind: "shareSave", ...landing } as const;
  if (launchHolds(shell)) {
    if (!isUpdate || parked.landing?.token === landing.token) parked.landing = landing;
  } else if (isUpdate) {
    navigation.set(updateShare(navigation.get(), card));
  } else {
    show(shell, card);
  }
}

/** Opens what has been waiting, as soon as nothing keeps it any more. */
export function replayParked(shell: Shell): void {
  const { parked } = shell;
  if (launchHolds(shell)) return;

  const { landing } = parked;
  parked.landing = null;
  if (landing) show(shell, { kind: "shareSave", ...landing });

  if (!isFree(shell)) return;
  const { inviteToken, zoneProfile, fightId, roomId, friends } = parked;
  Object.assign(parked, emptyParkedIntents());
  const askedAt = Date.now();
  if (inviteToken) show(shell, { kind: "finds", start: "rooms", inviteToken, askedAt });
  if (zoneProfile) showInZone(shell, { kind: "profile" });
  if (fightId !== null) showInZone(shell, { kind: "fight", fightId });
  if (roomId) show(shell, { kind: "finds", start: "rooms", roomId, askedAt });
  if (friends) show(shell, { kind: "friends", ...friends, askedAt });
}
