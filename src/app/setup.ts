/** How far the user's setup is, and what comes next at each of its ends. */
import { hasPendingGrantGuides } from "../onboarding/startup-grants";
import {
  type WizardFinish,
  type WizardMode,
  wizardModeAfterSignIn,
} from "../onboarding/wizard-mode";
import { readOwnPersona } from "../personas/you/own-persona";
import { SHARED_KEYS } from "../platform/keyboard-side/shared-keys";
import { setSharedItem } from "../platform/keyboard-side/shared-storage";
import { untilMovedOn } from "../platform/moved-on";
import { isRefusedKey, isUnanswered } from "../services/http/api-error";
import { hasEnded } from "../services/http/ended-sessions";
import type { Session } from "../services/http/session";
import { isSelfPersonaComplete } from "../services/persona/persona-rules";
import { hasCompletedInterestRooms } from "../services/rooms/interest-rooms";
import { watchChoices } from "../services/shared-store/known-choices";
import type { SharedConfig } from "../services/shared-store/shared-config";
import { storeFor } from "../services/shared-store/store-for";
import { syncWriterSuggestionsFromPersona } from "../services/writing/writer-list-sync";
import { hasLivePage } from "../ui/live-pages";
import { later } from "./later";
import { beginWith, navigate, type Shell, sessionOf, storedSession } from "./shell";
import {
  closeOverlay,
  NO_OVERLAY,
  type Overlay,
  overlayHoldsLaunch,
  popShell,
  setOverlay,
} from "./shell-state";

/** How far the server knows the user to be, for the configuration; what it doesn't say stays. */
export async function readSetup(session: Session): Promise<Partial<SharedConfig>> {
  const patch: Partial<SharedConfig> = {};
  const asked = watchChoices();
  try {
    // Home may have asked in vain.
    const persona = await readOwnPersona(session);
    patch.profile_setup_done = isSelfPersonaComplete(persona);
    await storeFor(session, SHARED_KEYS.profileSetupDone, String(patch.profile_setup_done));
    Object.assign(patch, await syncWriterSuggestionsFromPersona(persona, session, asked));
  } catch (failure) {
    // Who is refused is told nothing more, and a silent server would take as long again.
    if (isRefusedKey(failure) || isUnanswered(failure)) return patch;
  }
  return { ...patch, ...(await readInterestsSetup(session)) };
}

/** Whether enough interest rooms are joined. */
async function readInterestsSetup(session: Session): Promise<Partial<SharedConfig>> {
  try {
    const done = await hasCompletedInterestRooms(session);
    if (done === null) return {};
    await storeFor(session, SHARED_KEYS.interestsSetupDone, String(done));
    return { interests_setup_done: done };
  } catch {
    return {};
  }
}

export const SetupWizardScreen = later(
  () => import("../onboarding/wizard/SetupWizardScreen"),
  "SetupWizardScreen",
);

/** What the app begins with. */
export async function firstOverlay(config: SharedConfig, isPutOut?: boolean): Promise<Overlay> {
  if (!config.onboarded) return { kind: "intro" };
  return config.auth_device_key ? overlayAfterSignIn(config) : { kind: "login", isPutOut };
}

/** The wizard that a signed-in user still needs, or no overlay. */
export async function overlayAfterSignIn(config: SharedConfig): Promise<Overlay> {
  const mode = wizardModeAfterSignIn({
    profileDone: config.profile_setup_done,
    pendingGrants: await hasPendingGrantGuides().catch(() => false),
    interestsDone: config.interests_setup_done,
  });
  return mode ? wizard(mode) : NO_OVERLAY;
}

async function wizard(mode: WizardMode): Promise<Overlay> {
  // Or the wizard would begin as an empty page. If it fails here, it is tried again there.
  await SetupWizardScreen.load().catch(() => {});
  return { kind: "wizard", mode };
}

/**
 * Asks again for what the server hasn't told so far, when the app comes back to the front or gets a network.
 * Whoever turns out to be new is led into the setup from Home. Who does something else by then is left to it:
 * they are asked about at the next return.
 */
export async function resumeSetup(shell: Shell): Promise<void> {
  const config = shell.config.get();
  const isWanted = untilMovedOn();
  const { overlay, place } = shell.navigation.get();
  const session = sessionOf(config);
  if (!session || overlayHoldsLaunch(overlay.kind)) return;
  if (config.profile_setup_done && config.interests_setup_done) return;

  const patch = await readSetup(session);
  if (hasEnded(session)) return;
  shell.config.change(patch);
  const { profile_setup_done = null, interests_setup_done = null } = patch;
  const mode = wizardModeAfterSignIn({
    profileDone: profile_setup_done,
    // They were asked for at the start.
    pendingGrants: false,
    interestsDone: interests_setup_done,
  });
  if (!mode || overlay.kind !== "none" || place !== "home" || hasLivePage()) return;
  const next = await wizard(mode);
  if (isWanted()) navigate(shell, (state) => setOverlay(state, next));
}

export async function finishIntro(shell: Shell): Promise<void> {
  await setSharedItem(SHARED_KEYS.onboarded, "true").catch(() => {});
  shell.config.change({ onboarded: true });
  beginWith(shell, await firstOverlay(shell.config.get()));
}

export async function finishFullWizard(shell: Shell, finish: WizardFinish): Promise<void> {
  const session = storedSession(shell.config.get());
  // The server may not know yet of what was answered just now.
  const profileDone =
    finish.profileDone || (await readOwnPersona(session).then(isSelfPersonaComplete, () => null));
  if (hasEnded(session)) return;
  if (profileDone !== null) await keepDone(shell, "profile_setup_done", profileDone);
  if (finish.interestsDone) await keepDone(shell, "interests_setup_done", true);
  navigate(shell, closeOverlay);
}

/** Ends a wizard that asked only for grants or interests; it may have been opened from settings. */
export async function finishShortWizard(shell: Shell, finish: WizardFinish): Promise<void> {
  if (finish.interestsDone) await keepDone(shell, "interests_setup_done", true);
  navigate(shell, (state) => (state.history.length > 0 ? popShell(state) : closeOverlay(state)));
}

type SetupPart = "profile_setup_done" | "interests_setup_done";

async function keepDone(shell: Shell, part: SetupPart, isDone: boolean): Promise<void> {
  const session = storedSession(shell.config.get());
  await storeFor(session, part, String(isDone)).catch(() => {});
  shell.config.change({ [part]: isDone });
}
