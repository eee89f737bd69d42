import type { ZoneRequest } from "../battlezone/home/battle-zone";
import { createSlot } from "../platform/slot";
import { createStore } from "../platform/store";
import { DEFAULT_APP_CONFIG } from "../services/configuration/app-config-record";
import type { AppAppearance } from "../services/shared-store/appearance";
import { DEFAULT_CONFIG } from "../services/shared-store/shared-config";
import { emptyParkedIntents } from "./parked-intents";
import { drainShares } from "./shares/share-drain";
import { type Shell, sessionOf } from "./shell";
import { initialShellState } from "./shell-state";

/** The shell of an app that knows nothing yet. */
export function createShell(): Shell {
  const shell: Shell = {
    ready: createStore(false),
    appearance: createStore<AppAppearance>("night"),
    config: createStore(DEFAULT_CONFIG),
    appConfig: createStore(DEFAULT_APP_CONFIG),
    navigation: createStore(initialShellState()),
    zoneRequests: createSlot<ZoneRequest>(),
    placeChromeShown: createStore(true),
    parked: emptyParkedIntents(),
    drainShares: () => drainShares(sessionOf(shell.config.get())),
  };
  return shell;
}
