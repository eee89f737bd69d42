/** What a setup holds by default, whatever the user has done of it. */
import { androidMarketingStep, iosMarketingStep } from "./marketing-steps";
import {
  accessibilityGuideStep,
  defaultAndroidKeyboardAccessStep,
  defaultIosKeyboardAccessStep,
  personaStep,
} from "./setup-steps";
import type { PersonaSettings, WizardConfig, WizardStep } from "./wizard-step";

interface PlanOptions {
  includeMarketing?: boolean;
}

/** The grants that the app asks for at its start: it runs on Android phones. */
export const platformGrantGuideSteps = (): WizardStep[] => [
  accessibilityGuideStep(),
  defaultAndroidKeyboardAccessStep(),
];

export const defaultIosGrantGuideSteps = (): WizardStep[] => [defaultIosKeyboardAccessStep()];

const wizardSteps = (
  marketing: WizardStep,
  grantSteps: WizardStep[],
  { includeMarketing = false }: PlanOptions = {},
): WizardStep[] => [...(includeMarketing ? [marketing] : []), ...grantSteps, personaStep()];

export const buildAndroidWizardConfig = (
  persona: PersonaSettings,
  options?: PlanOptions,
): WizardConfig => ({
  steps: wizardSteps(androidMarketingStep(), platformGrantGuideSteps(), options),
  persona,
});

export const buildIosWizardConfig = (
  persona: PersonaSettings,
  options?: PlanOptions,
): WizardConfig => ({
  steps: wizardSteps(iosMarketingStep(), defaultIosGrantGuideSteps(), options),
  persona,
});
