import { useEffect, useEffectEvent, useReducer, useState } from "react";
import { BoardHeader } from "../../ui/board/BoardHeader";
import { DsBackground } from "../../ui/ds/DsBackground";
import { ScreenTransition } from "../../ui/ScreenTransition";
import { WizardSequencer, type WizardSnapshot } from "../wizard-sequencer";
import type { WizardConfig } from "../wizard-step";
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

  if (!step) return null;
  return (
    <DsBackground>
      <ScreenTransition routeKey={step.id} enter={false}>
        {step.kind === "marketing" && (
          <BoardHeader title={`Step ${progress.index + 1} / ${progress.total}`} />
        )}
        <WizardStepView
          key={step.id}
          wizard={wizard}
          step={step}
          persona={config.persona}
          onChange={redraw}
        />
      </ScreenTransition>
    </DsBackground>
  );
}
