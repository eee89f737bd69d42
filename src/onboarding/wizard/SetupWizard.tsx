import { useEffect, useEffectEvent, useMemo, useReducer, useState } from "react";
import { BoardHeader } from "../../ui/board/BoardHeader";
import { DsBackground } from "../../ui/DsBackground";
import { ScreenTransition } from "../../ui/ScreenTransition";
import { WizardSequencer, type WizardSnapshot } from "../wizard-sequencer";
import type { WizardConfig } from "../wizard-step";
import { stepActions } from "./step-actions";
import { WizardStepView } from "./WizardStepView";

interface SetupWizardProps {
  /** Another plan needs another wizard: one that is mounted keeps its first. */
  config: WizardConfig;
  /** Called once, when the last step is left. */
  onResult: (snapshot: WizardSnapshot) => void;
}

/** Runs a plan step by step. */
export function SetupWizard({ config, onResult }: SetupWizardProps) {
  const [wizard] = useState(() => new WizardSequencer(config.steps));
  const [, redraw] = useReducer((count: number) => count + 1, 0);
  const { current: step, isFinished, progress } = wizard;

  const report = useEffectEvent(() => onResult(wizard.snapshot()));
  useEffect(() => {
    if (isFinished) report();
  }, [isFinished]);

  const actions = useMemo(() => step && stepActions(wizard, step, redraw), [wizard, step]);
  if (!step || !actions) return null;
  return (
    <DsBackground>
      <ScreenTransition routeKey={step.id} enter={false}>
        {step.kind === "marketing" && (
          <BoardHeader title={`Step ${progress.index + 1} / ${progress.total}`} />
        )}
        <WizardStepView
          key={step.id}
          step={step}
          persona={config.persona}
          grantStates={wizard.grantStates}
          actions={actions}
        />
      </ScreenTransition>
    </DsBackground>
  );
}
