/** The two prompts of the start that a user can turn off for good. */

import { SHARED_KEYS } from "../platform/keyboard-side/shared-keys";
import { getSharedItem } from "../platform/keyboard-side/shared-storage";
import { parseSettingsJson, writeSetting } from "../services/shared-store/settings-json";
import { KEYBOARD_ACCESS_ID } from "./setup-steps";
import type { WizardStep } from "./wizard-step";

export type StartupPrompt = "accessibility" | "keyboard";

/** True for a prompt that isn't to be shown again. */
type StartupPromptDismiss = Record<StartupPrompt, boolean>;

export const DONT_ASK_AGAIN_LABEL = "Don't ask again";

export async function dismissStartupPrompt(prompt: StartupPrompt): Promise<void> {
  await writeSetting(`startup_dismiss_${prompt}`, true);
}

/** Settings that can't be read turn nothing off. */
export async function startupPromptDismiss(): Promise<StartupPromptDismiss> {
  const settings = parseSettingsJson(await getSharedItem(SHARED_KEYS.settingsJson).catch(() => ""));
  return {
    accessibility: settings.startup_dismiss_accessibility === true,
    keyboard: settings.startup_dismiss_keyboard === true,
  };
}

export const dropDismissedStartupSteps = (
  steps: readonly WizardStep[],
  dismiss: StartupPromptDismiss,
): WizardStep[] =>
  steps.filter((step) => {
    if (step.id === KEYBOARD_ACCESS_ID) return !dismiss.keyboard;
    const isForAccessibility = step.kind === "grantGuide" && step.grant === "accessibility";
    return !(isForAccessibility && dismiss.accessibility);
  });
