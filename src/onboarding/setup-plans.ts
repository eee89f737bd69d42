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

const defaultAndroidGrantGuideSteps = (): WizardStep[] => [
  accessibilityGuideStep(),
  defaultAndroidKeyboardAccessStep(),
];

export const defaultIosGrantGuideSteps = (): WizardStep[] => [defaultIosKeyboardAccessStep()];

/** The grants that the app asks for at its start: it runs on Android phones. */
export const platformGrantGuideSteps = defaultAndroidGrantGuideSteps;

const wizardSteps = (
  marketing: WizardStep,
  grantSteps: WizardStep[],
  { includeMarketing = false }: PlanOptions = {},
): WizardStep[] => [...(includeMarketing ? [marketing] : []), ...grantSteps, personaStep()];

const defaultAndroidWizardSteps = (options?: PlanOptions) =>
  wizardSteps(androidMarketingStep(), defaultAndroidGrantGuideSteps(), options);

const defaultIosWizardSteps = (options?: PlanOptions) =>
  wizardSteps(iosMarketingStep(), defaultIosGrantGuideSteps(), options);

export const buildAndroidWizardConfig = (
  persona: PersonaSettings,
  options?: PlanOptions,
): WizardConfig => ({ steps: defaultAndroidWizardSteps(options), persona });

export const buildIosWizardConfig = (
  persona: PersonaSettings,
  options?: PlanOptions,
): WizardConfig => ({ steps: defaultIosWizardSteps(options), persona });
