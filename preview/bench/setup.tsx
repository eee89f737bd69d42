import { type ComponentProps, useState } from "react";
import { buildAndroidWizardConfig, buildIosWizardConfig } from "../../src/onboarding/setup-plans";
import { interestsStep } from "../../src/onboarding/setup-steps";
import { SetupWizard } from "../../src/onboarding/wizard/SetupWizard";
import type { PersonaSettings, WizardConfig } from "../../src/onboarding/wizard-step";
import { homeOnGlow } from "../../src/ui/glow/glow";
import { Text } from "../../src/ui/text";
import type { BenchParts } from "./bench-part";

type Result = Parameters<ComponentProps<typeof SetupWizard>["onResult"]>[0];

const setup =
  (buildConfig: (persona: PersonaSettings) => WizardConfig): BenchParts[string] =>
  ({ session }) => {
    const [result, setResult] = useState<Result | null>(null);
    if (!result) {
      const config = buildConfig({ ...session, mode: "voice" });
      return <SetupWizard config={config} onResult={setResult} />;
    }
    return (
      <Text role="status" style={{ padding: 24, color: homeOnGlow.ink }}>
        Left: {result.completedStepIds.join(", ")}
      </Text>
    );
  };

/** Whole plans that begin with slides, as no wizard of the app does. */
const WITH_SLIDES = { includeMarketing: true };

export const setupParts: BenchParts = {
  "Setup with slides": setup((persona) => buildAndroidWizardConfig(persona, WITH_SLIDES)),
  "Setup with slides on iOS": setup((persona) => buildIosWizardConfig(persona, WITH_SLIDES)),
  /** The lab shows this one too: the app asks nobody twice. */
  interests: setup((persona) => ({ steps: [interestsStep()], persona })),
};
