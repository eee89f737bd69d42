import { type ComponentProps, useState } from "react";
import { buildAndroidWizardConfig, buildIosWizardConfig } from "../../src/onboarding/setup-plans";
import { SetupWizard } from "../../src/onboarding/wizard/SetupWizard";
import { homeOnGlow } from "../../src/ui/glow/glow";
import { Text } from "../../src/ui/text";
import type { BenchParts } from "./bench-part";

type Result = Parameters<ComponentProps<typeof SetupWizard>["onResult"]>[0];

/** A whole plan that begins with slides, as no wizard of the app does. */
const setup =
  (buildConfig: typeof buildAndroidWizardConfig): BenchParts[string] =>
  ({ session }) => {
    const [result, setResult] = useState<Result | null>(null);
    if (!result) {
      const config = buildConfig({ ...session, mode: "voice" }, { includeMarketing: true });
      return <SetupWizard config={config} onResult={setResult} />;
    }
    return (
      <Text role="status" style={{ padding: 24, color: homeOnGlow.ink }}>
        Left: {result.completedStepIds.join(", ")}
      </Text>
    );
  };

export const setupParts: BenchParts = {
  "Setup with slides": setup(buildAndroidWizardConfig),
  "Setup with slides on iOS": setup(buildIosWizardConfig),
};
