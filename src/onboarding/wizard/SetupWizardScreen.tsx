import { useEffect, useEffectEvent, useState } from "react";
import { SHARED_KEYS } from "../../platform/keyboard-side/shared-keys";
import { getSharedItem } from "../../platform/keyboard-side/shared-storage";
import type { Session } from "../../services/http/session";
import { DsLoadingWheel } from "../../ui/ds/DsLoadingWheel";
import { HomeGlowFill } from "../../ui/glow/HomeGlowFill";
import { buildPostLoginWizardConfig } from "../post-login-wizard";
import { validateWizardConfig } from "../validate-wizard-config";
import type { WizardFinish, WizardMode } from "../wizard-mode";
import type { PersonaSettings, WizardConfig } from "../wizard-step";
import { keepSetup } from "./keep-setup";
import { SetupWizard } from "./SetupWizard";

interface SetupWizardScreenProps extends Session {
  mode?: WizardMode;
  /** Called once, when the wizard has nothing more to show. */
  onFinished: (finish: WizardFinish) => void;
}

/** Leads somebody who is signed in through what is left of their setup. */
export function SetupWizardScreen({
  apiBaseUrl,
  deviceKey,
  mode = "full",
  onFinished,
}: SetupWizardScreenProps) {
  /** Null before the first step and after the last. */
  const [plan, setPlan] = useState<WizardConfig | null>(null);

  const finishWithoutSteps = useEffectEvent(async () => {
    await keepSetup({ apiBaseUrl, deviceKey }, mode, []);
    onFinished({ profileDone: false });
  });

  useEffect(() => {
    let gone = false;
    setPlan(null);
    void buildPlan({ apiBaseUrl, deviceKey, mode: "voice" }, mode).then((built) => {
      if (gone) return;
      if (built) setPlan(built);
      else void finishWithoutSteps();
    });
    return () => {
      gone = true;
    };
  }, [apiBaseUrl, deviceKey, mode]);

  if (!plan) {
    return (
      <>
        <HomeGlowFill />
        <DsLoadingWheel blocking label="Loading Setup" />
      </>
    );
  }
  return (
    <SetupWizard
      config={plan}
      onResult={async ({ completedStepIds }) => {
        setPlan(null);
        onFinished(await keepSetup({ apiBaseUrl, deviceKey }, mode, completedStepIds));
      }}
    />
  );
}

/** Null when there is nothing to show, or no telling what. */
async function buildPlan(persona: PersonaSettings, mode: WizardMode): Promise<WizardConfig | null> {
  // Who isn't known to lack them may have picked them long ago.
  const interests = await getSharedItem(SHARED_KEYS.interestsSetupDone).catch(() => "");
  const interestsDone = interests !== "false";
  try {
    const plan = await buildPostLoginWizardConfig(persona, { mode, interestsDone });
    if (plan) validateWizardConfig(plan);
    return plan;
  } catch {
    return null;
  }
}
