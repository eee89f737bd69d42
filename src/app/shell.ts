import { createContext, use, useMemo } from "react";
import type { ZoneRequest } from "../battlezone/home/battle-zone";
import { moveOn, moveOnTo } from "../platform/moved-on";
import type { Slot } from "../platform/slot";
import { type Store, useStoreText } from "../platform/store";
import type { AppConfigEnvelope } from "../services/configuration/app-config-record";
import type { Session } from "../services/http/session";
import type { AppAppearance } from "../services/shared-store/appearance";
import type { SharedConfig } from "../services/shared-store/shared-config";
import type { ParkedIntents } from "./parked-intents";
import { initialShellState, type Overlay, type ShellState } from "./shell-state";

/**
 * Everything that the screens share. Screens read the stores that they draw; whoever acts reads the
 * newest values at that moment.
 */
export interface Shell {
  /** False until the start has chosen the first screen. */
  ready: Store<boolean>;
  /** How the app looks. Every start begins with "night". */
  appearance: Store<AppAppearance>;
  config: Store<SharedConfig>;
  appConfig: Store<AppConfigEnvelope>;
  navigation: Store<ShellState>;
  /** What the Vazuva Vive beside Home is to open. */
  zoneRequests: Slot<ZoneRequest>;
  /** Whether the screen of the current place leaves room for the bar. */
  placeChromeShown: Store<boolean>;
  parked: ParkedIntents;
  /** Saves what was shared into the app. */
  drainShares: () => Promise<void>;
}

/** Changes where the user is. */
export function navigate(shell: Shell, change: (state: ShellState) => ShellState): void {
  const before = shell.navigation.get();
  const after = change(before);
  if (after === before) return;
  moveOnTo(() => shell.navigation.set(after));
}

/** Begins anew for who has come in or gone out, wherever they are by then. */
export function beginWith(shell: Shell, overlay: Overlay): void {
  moveOn();
  shell.navigation.set(initialShellState(overlay));
}

type StoredSession = Pick<SharedConfig, "api_base_url" | "auth_device_key">;

/** Nothing while nobody is signed in. */
export function sessionOf(stored: StoredSession): Session | null {
  const session = storedSession(stored);
  return session.apiBaseUrl && session.deviceKey ? session : null;
}

/** With empty members while nobody is signed in. */
export const storedSession = (stored: StoredSession): Session => ({
  apiBaseUrl: stored.api_base_url,
  deviceKey: stored.auth_device_key,
});

const ShellContext = createContext<Shell | null>(null);
export const ShellProvider = ShellContext;

export function useShell(): Shell {
  const shell = use(ShellContext);
  if (!shell) throw new Error("Only screens inside the shell can use it");
  return shell;
}

/** The same record for as long as the session stays, whatever else is configured. */
export function useSession(): Session | null {
  const { config } = useShell();
  const api_base_url = useStoreText(config, (stored) => stored.api_base_url);
  const auth_device_key = useStoreText(config, (stored) => stored.auth_device_key);
  return useMemo(
    () => sessionOf({ api_base_url, auth_device_key }),
    [api_base_url, auth_device_key],
  );
}
