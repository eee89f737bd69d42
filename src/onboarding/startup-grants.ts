/** The grants that the app still has to lead the user to when it starts. */
import { isChatCaptureEnabled } from "../platform/keyboard-side/shared-storage";
import { ALL_GRANT_KINDS, checkGrant, type GrantKind } from "../services/grants/grants";
import { platformGrantGuideSteps } from "./setup-plans";
import { dropDismissedStartupSteps, startupPromptDismiss } from "./startup-prompts";
import { filterUngrantedGrantGuideSteps } from "./startup-steps";
import type { WizardStep } from "./wizard-step";

/** A check that fails counts as not granted. */
async function readGrants(): Promise<Record<GrantKind, boolean>> {
  const answers = ALL_GRANT_KINDS.map(async (kind) => [
    kind,
    await checkGrant(kind).catch(() => false),
  ]);
  return Object.fromEntries(await Promise.all(answers));
}

export async function pendingGrantSteps(): Promise<WizardStep[]> {
  const [dismissed, granted, readsChats] = await Promise.all([
    startupPromptDismiss(),
    readGrants(),
    isChatCaptureEnabled().catch(() => false),
  ]);
  const steps = dropDismissedStartupSteps(platformGrantGuideSteps(), dismissed);
  return filterUngrantedGrantGuideSteps(steps, granted, readsChats);
}

export const hasPendingGrantGuides = async () => (await pendingGrantSteps()).length > 0;
