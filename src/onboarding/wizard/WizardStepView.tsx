import { grantGuideIsSkippable, keyboardGuideCopy } from "../../services/grant-guides";
import { GrantsStep } from "../access/GrantsStep";
import { GrantGuideStep } from "../grant-guide/GrantGuideStep";
import { InterestsStep } from "../interests/InterestsStep";
import { KEYBOARD_ACCESS_ID } from "../setup-steps";
import type { WizardGrantStates } from "../wizard-sequencer";
import type { GrantGuideStep as Guide, PersonaSettings, WizardStep } from "../wizard-step";
import { MarketingStep } from "./MarketingStep";
import { PersonaStep } from "./PersonaStep";
import type { StepActions } from "./step-actions";

interface WizardStepViewProps {
  step: WizardStep;
  persona?: PersonaSettings;
  grantStates: WizardGrantStates;
  actions: StepActions;
}

/** Draws a step of any kind, and tells the wizard what becomes of it. */
export function WizardStepView({ step, persona, grantStates, actions }: WizardStepViewProps) {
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
          states={grantStates}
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
          />
        )
      );
  }
}

function GuideView({ step, actions }: { step: Guide; actions: StepActions }) {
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
