import type { UserConfigData } from "../services/configuration/user-config-record";
import { syncUserConfigPatch } from "../services/configuration/user-config-refresh";
import { keepChoice } from "../services/shared-store/choices";
import type { SharedConfig } from "../services/shared-store/shared-config";
import { type Shell, storedSession } from "./shell";
import { captureKeyboardEnabled } from "./telemetry/analytics";

/** Settings that the keyboard reads, the app shows and the server keeps. */
type Setting = keyof SharedConfig & keyof UserConfigData;

/** Changes a setting for the keyboard first; when that fails, everyone keeps the old value. */
export async function changeSetting<K extends Setting>(
  shell: Shell,
  key: K,
  value: SharedConfig[K] & UserConfigData[K],
): Promise<void> {
  // Whoever is signed in by the time of the call may be somebody else.
  const session = storedSession(shell.config.get());
  await keepChoice(key, String(value), () => syncUserConfigPatch(session, { [key]: value }));
  shell.config.change({ [key]: value });
}

export async function toggleSuggestions(shell: Shell, on: boolean): Promise<void> {
  await changeSetting(shell, "suggest_enabled", on);
  captureKeyboardEnabled(on);
}
