import type { GrantKind } from "../../services/grants/grants";
import { dismissStartupPrompt, type StartupPrompt } from "../startup-prompts";
import type { PersonaStepResult, WizardSequencer } from "../wizard-sequencer";
import type { WizardStep } from "../wizard-step";

export type StepActions = ReturnType<typeof stepActions>;

/**
 * What a step does to the wizard. A check or a write can answer when the user has long left the step:
 * from then on, nothing that it does moves the wizard.
 */
export function stepActions(wizard: WizardSequencer, step: WizardStep, onChange: () => void) {
  const isCurrent = () => wizard.current === step;
  let dismissing = false;

  function next(): void {
    if (!isCurrent()) return;
    wizard.advance();
    onChange();
  }

  function putOff(): void {
    if (!isCurrent()) return;
    wizard.putOff();
    onChange();
  }

  function skip(): void {
    if (isCurrent()) wizard.skipCurrentGrants();
    next();
  }

  return {
    next,
    /** Leaves the step for another day. */
    putOff,
    skip,
    markGrants(granted: Partial<Record<GrantKind, boolean>>): void {
      if (!isCurrent()) return;
      const before = wizard.grantStates;
      wizard.markGrants(granted);
      if (wizard.grantStates !== before) onChange();
    },
    finishPersona(result: PersonaStepResult): void {
      if (isCurrent()) wizard.setPersona(result);
      next();
    },
    /** Skips the step for good; when that can't be written down, until the next start. */
    async dismiss(prompt: StartupPrompt): Promise<void> {
      if (dismissing) return;
      dismissing = true;
      await dismissStartupPrompt(prompt).catch(() => {});
      skip();
    },
  };
}
