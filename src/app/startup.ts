import { SHARED_KEYS } from "../platform/keyboard-side/shared-keys";
import {
  finishSignOut,
  forgetSession,
  recallAccount,
  SIGNED_OUT,
} from "../services/account/signed-in";
import { readCachedAppConfig } from "../services/configuration/app-config-refresh";
import { hasEnded } from "../services/http/ended-sessions";
import { recallFields } from "../services/keep-fields";
import { DEFAULT_CONFIG, type SharedConfig } from "../services/shared-store/shared-config";
import { readSharedConfig, writeFlag } from "../services/shared-store/shared-store";
import { labStartState } from "./lab/lab-state";
import { firstOverlay, readSetup } from "./setup";
import { type Shell, sessionOf, storedSession } from "./shell";
import { initialShellState } from "./shell-state";
import { captureKeyboardEnabled } from "./telemetry/analytics";

/** So long the first screen waits for the store. */
const STORE_MS = 10_000;

/**
 * Reads what the phone remembers, asks the server how far the user is, and chooses the first screen.
 * Whatever fails on the way, the shell is ready afterwards; a shell that has gone stays as it is.
 */
export async function startShell(shell: Shell, signal: AbortSignal): Promise<void> {
  // Whoever signs in before a late store has told who is in has come further than it knows.
  const isOver = () => signal.aborted || shell.config.get().auth_device_key !== "";
  // A store that gives no answer keeps nobody out for ever: until it does, the login shows.
  const patience = setTimeout(() => {
    if (!signal.aborted) shell.ready.set(true);
  }, STORE_MS);
  try {
    const stored = await readSharedConfig().finally(() => clearTimeout(patience));
    const appConfig = await readCachedAppConfig();
    if (isOver()) return;
    shell.appConfig.set(appConfig);

    await finishSignOut(storedSession(stored));
    const known = withoutEnded(stored);
    void recallAccount(storedSession(known));
    void recallFields(storedSession(known));
    const config = await declarePermissions(withoutEnded(await askServer(known)));
    const isPutOut = config.auth_device_key !== known.auth_device_key;
    const state = labStartState() ?? initialShellState(await firstOverlay(config, isPutOut));
    if (isOver()) return;
    // The place first: with the session, everything that has been waiting opens on top of it.
    shell.navigation.set(state);
    shell.config.set({ ...config, ...changedSinceStart(shell.config.get()) });
    if (config.auth_device_key) captureKeyboardEnabled(config.suggest_enabled);
  } catch {
    // Without a store nobody is signed in: the places show the login screen.
  } finally {
    if (!signal.aborted) shell.ready.set(true);
  }
}

/** The keyboard can read a chat while the app starts: that is newer than what was stored. */
const changedSinceStart = (config: SharedConfig): Partial<SharedConfig> =>
  Object.fromEntries(
    Object.entries(config).filter(
      ([key, value]) => value !== DEFAULT_CONFIG[key as keyof SharedConfig],
    ),
  );

/** Who signs out while the app starts is out, and the store may still be forgetting who did before. */
const withoutEnded = (stored: SharedConfig): SharedConfig =>
  hasEnded(storedSession(stored)) ? { ...stored, ...SIGNED_OUT } : stored;

async function askServer(config: SharedConfig): Promise<SharedConfig> {
  const session = sessionOf(config);
  if (!config.onboarded || !session) return config;

  const patch = await readSetup(session);
  // The server has put the user out.
  if (hasEnded(session)) await forgetSession(session);
  // A "no" from the last start is none today: whoever has gone on since would be set up anew.
  const { profile_setup_done, interests_setup_done } = config;
  return {
    ...config,
    profile_setup_done: profile_setup_done || null,
    interests_setup_done: interests_setup_done || null,
    ...patch,
  };
}

async function declarePermissions(config: SharedConfig): Promise<SharedConfig> {
  if (!config.permissions_declared) {
    await writeFlag(SHARED_KEYS.permissionsDeclared, true).catch(() => {});
  }
  return { ...config, permissions_declared: true };
}
