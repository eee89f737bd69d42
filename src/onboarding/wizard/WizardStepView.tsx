import { useState } from "react";
import { PersonaStep } from "../../personas/own/PersonaStep";
import { GrantsStep } from "../access/GrantsStep";
import { grantGuideIsSkippable, keyboardGuideCopy } from "../access/grant-guides";
import { GrantGuideStep } from "../grant-guide/GrantGuideStep";
import { InterestsStep } from "../interests/InterestsStep";
import { KEYBOARD_ACCESS_ID } from "../setup-steps";
import type { WizardSequencer } from "../wizard-sequencer";
import type { PersonaSettings, PlannedGuide, WizardStep } from "../wizard-step";
import { MarketingStep } from "./MarketingStep";
import { type StepActions, stepActions } from "./step-actions";

interface WizardStepViewProps {
  wizard: WizardSequencer;
  /** Another step needs another view. */
  step: WizardStep;
  persona?: PersonaSettings;
  /** Called after every change of the wizard that shows. */
  onChange: () => void;
}

/** Draws a step of any kind, and tells the wizard what becomes of it. */
export function WizardStepView({ wizard, step, persona, onChange }: WizardStepViewProps) {
  const [actions] = useState(() => stepActions(wizard, step, onChange));
  const { next, skip, dismiss } = actions;
  const onSkip = step.skippable ? skip : undefined;

  switch (step.kind) {
    case "marketing":
      return (
        <MarketingStep
          slides={step.slides}
          title={step.title}
          body={step.body}
          onFinished={next}
          onSkip={onSkip}
        />
      );
    case "grants":
      return (
        <GrantsStep
          grants={step.grants}
          states={wizard.grantStates}
          skippable={step.skippable}
          onStatesChange={actions.markGrants}
          onContinue={next}
          onSkip={onSkip}
          onDontAskAgain={step.id === KEYBOARD_ACCESS_ID ? () => dismiss("keyboard") : undefined}
        />
      );
    case "grantGuide":
      return <GuideView step={step} actions={actions} />;
    case "persona":
      return (
        persona && (
          <PersonaStep
            persona={persona}
            skippable={step.skippable}
            onFinished={actions.finishPersona}
            onSkip={onSkip}
          />
        )
      );
    case "interests":
      return (
        persona && (
          <InterestsStep
            apiBaseUrl={persona.apiBaseUrl}
            deviceKey={persona.deviceKey}
            minSelect={step.minSelect}
            onFinished={next}
            onPutOff={actions.putOff}
          />
        )
      );
  }
}

function GuideView({ step, actions }: { step: PlannedGuide; actions: StepActions }) {
  const { grant, title, ctaGrantLabel } = step;
  const isForKeyboard = grant === "enableIme" || grant === "defaultIme";
  const { description, demoText } = isForKeyboard ? keyboardGuideCopy(grant) : step;

  return (
    <GrantGuideStep
      grant={grant}
      title={title}
      description={description}
      demoText={demoText}
      ctaGrantLabel={ctaGrantLabel}
      skippable={grantGuideIsSkippable(grant, step.skippable)}
      onGranted={(granted) => {
        actions.markGrants({ [grant]: granted });
        if (granted) actions.next();
      }}
      onSkip={actions.skip}
      onDontAskAgain={
        grant === "accessibility" ? () => actions.dismiss("accessibility") : undefined
      }
    />
  );
}
