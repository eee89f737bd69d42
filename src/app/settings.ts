import { quietly } from "../platform/quietly";
import type { UserConfigData } from "../services/configuration/user-config-record";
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
  value: SharedConfig[K],
): Promise<void> {
  // Whoever is signed in by the time of the call may be somebody else.
  const session = storedSession(shell.config.get());
  await keepChoice(session, key, String(value));
  shell.config.change({ [key]: value });
}

async function toggleSuggestions(shell: Shell, on: boolean): Promise<void> {
  await changeSetting(shell, "suggest_enabled", on);
  captureKeyboardEnabled(on);
}

async function changeAppearance(shell: Shell, appearance: AppAppearance): Promise<void> {
  const session = storedSession(shell.config.get());
  await keepChoice(session, "appearance", appearance);
  shell.appearance.set(appearance);
}

/**
 * Everything that a screen can ask to be set otherwise. When the keyboard's store refuses a change, the
 * screen stays as it was, which tells enough.
 */
export function settingChanges(shell: Shell) {
  const change =
    <K extends Setting>(key: K) =>
    (value: SharedConfig[K]) =>
      quietly(() => changeSetting(shell, key, value));
  return {
    onToggleSuggestions: (on: boolean) => quietly(() => toggleSuggestions(shell, on)),
    onToggleHaptic: change("haptic_enabled"),
    onTogglePopup: change("popup_enabled"),
    onToggleSound: change("sound_enabled"),
    onToggleAccessibilityButton: change("accessibility_button_enabled"),
    onTogglePeek: change("chat_capture_enabled"),
    onToggleWriterInference: (onDevice: boolean) =>
      change("writer_inference")(onDevice ? "on_device" : "api"),
    onChangeScanLimit: (lines: number) =>
      change("suggest_scan_limit")(clampSuggestScanLimit(lines)),
    onSelectTheme: change("theme"),
    onChangeAppearance: (appearance: AppAppearance) =>
      quietly(() => changeAppearance(shell, appearance)),
    onChangeWriterSuggestions: (patch: Partial<SharedConfig>) => shell.config.change(patch),
  };
}
