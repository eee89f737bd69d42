import type { UserConfigData } from "../services/configuration/user-config-record";
import { syncUserConfigPatch } from "../services/configuration/user-config-refresh";
import type { AppAppearance } from "../services/shared-store/appearance";
import { keepChoice } from "../services/shared-store/choices";
import { clampSuggestScanLimit } from "../services/shared-store/scan-limit";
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
  await keepSetting(shell, key, value);
  shell.config.change({ [key]: value });
}

export const changeScanLimit = (shell: Shell, lines: number) =>
  changeSetting(shell, "suggest_scan_limit", clampSuggestScanLimit(lines));

export async function toggleSuggestions(shell: Shell, on: boolean): Promise<void> {
  await changeSetting(shell, "suggest_enabled", on);
  captureKeyboardEnabled(on);
}

/** The new look shows at once; it lasts until the app is started again. */
export async function changeAppearance(shell: Shell, appearance: AppAppearance): Promise<void> {
  shell.appearance.set(appearance);
  await keepSetting(shell, "appearance", appearance);
}

async function keepSetting<K extends keyof UserConfigData>(
  shell: Shell,
  key: K,
  value: UserConfigData[K],
): Promise<void> {
  // Whoever is signed in by the time of the call may be somebody else.
  const session = storedSession(shell.config.get());
  await keepChoice(key, String(value), () => syncUserConfigPatch(session, { [key]: value }));
}
