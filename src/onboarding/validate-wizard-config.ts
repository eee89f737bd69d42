import { INTEREST_ROOMS_MIN_SELECT } from "../services/rooms/interest-rooms";
import type { PersonaSettings, WizardConfig, WizardStep } from "./wizard-step";

/** Throws the first fault of a plan that would leave its user stuck. */
export function validateWizardConfig({ steps, persona }: WizardConfig): void {
  if (steps.length === 0) throw new Error("steps must not be empty");
  if (hasRepeats(steps.map(({ id }) => id))) throw new Error("step ids must be unique");
  for (const step of steps) {
    const fault = faultOf(step, persona);
    if (fault) throw new Error(fault);
  }
}

const hasRepeats = (texts: readonly string[]) => new Set(texts).size < texts.length;

const isBlank = (text?: string) => !text?.trim();

function faultOf(step: WizardStep, persona?: PersonaSettings): string | undefined {
  switch (step.kind) {
    case "marketing":
      if (!step.slides?.length) return `Marketing step "${step.id}" needs at least one slide`;
      break;
    case "grants":
      if (!step.grants?.length) return `Grants step "${step.id}" needs at least one grant`;
      if (hasRepeats(step.grants)) return `Grants step "${step.id}" has duplicate grants`;
      break;
    case "grantGuide":
      if (!step.grant) return `Grant guide "${step.id}" needs a grant`;
      if ([step.title, step.description, step.demoText].some(isBlank))
        return `Grant guide "${step.id}" needs title, description, and demoText`;
      break;
    case "persona":
      if (!persona) return "persona config is required when a Persona step is present";
      break;
    case "interests":
      if ((step.minSelect ?? INTEREST_ROOMS_MIN_SELECT) < 1)
        return `Interests step "${step.id}" needs minSelect >= 1`;
      if (!persona) return "persona config (api + key) is required for Interests";
  }
}
