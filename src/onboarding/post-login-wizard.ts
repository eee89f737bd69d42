import { interestsStep, personaStep } from "./setup-steps";
import { pendingGrantSteps } from "./startup-grants";
import type { WizardMode } from "./wizard-mode";
import type { PersonaSettings, WizardConfig, WizardStep } from "./wizard-step";

interface Setup {
  mode: WizardMode;
  interestsDone: boolean;
}

/** What the wizard has to show somebody who is signed in, or nothing. */
export async function buildPostLoginWizardConfig(
  persona: PersonaSettings,
  { mode, interestsDone }: Setup,
): Promise<WizardConfig | null> {
  const steps: WizardStep[] = [];
  if (mode === "full") steps.push(personaStep());
  if (mode !== "interestsOnly") steps.push(...(await pendingGrantSteps()));
  if (!interestsDone) steps.push(interestsStep());
  return steps.length > 0 ? { steps, persona } : null;
}
