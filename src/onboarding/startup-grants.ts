/** The grants that the app still has to lead the user to when it starts. */
import { isChatCaptureEnabled } from "../platform/keyboard-side/shared-storage";
import { ALL_GRANT_KINDS, checkGrant, type GrantKind } from "../services/grants/grants";
import { platformGrantGuideSteps } from "./setup-plans";
import { dropDismissedStartupSteps, startupPromptDismiss } from "./startup-prompts";
import { filterUngrantedGrantGuideSteps } from "./startup-steps";
import type { WizardStep } from "./wizard-step";

/** A check that fails counts as not granted. */
async function readGrants(): Promise<Record<GrantKind, boolean>> {
  const granted = {} as Record<GrantKind, boolean>;
  for (const kind of ALL_GRANT_KINDS) granted[kind] = await checkGrant(kind).catch(() => false);
  return granted;
}

export async function pendingGrantSteps(): Promise<WizardStep[]> {
  const steps = dropDismissedStartupSteps(platformGrantGuideSteps(), await startupPromptDismiss());
  const readsChats = await isChatCaptureEnabled().catch(() => false);
  return filterUngrantedGrantGuideSteps(steps, await readGrants(), readsChats);
}

export const hasPendingGrantGuides = async () => (await pendingGrantSteps()).length > 0;
