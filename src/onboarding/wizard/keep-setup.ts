import { SHARED_KEYS, type SharedKey } from "../../services/shared-store/shared-keys";
import { writeFlag } from "../../services/shared-store/shared-store";
import type { WizardFinish, WizardMode } from "../wizard-mode";

/** Remembers how far the wizard has come, one flag after the other; gives what it has settled. */
export async function keepSetup(
  mode: WizardMode,
  completedStepIds: string[],
): Promise<WizardFinish> {
  const interestsDone = completedStepIds.includes("interests");
  if (interestsDone) await remember(SHARED_KEYS.interestsSetupDone);
  if (mode !== "full") return { interestsDone };

  const profileDone = completedStepIds.includes("persona");
  await remember(SHARED_KEYS.onboarded);
  if (profileDone) await remember(SHARED_KEYS.profileSetupDone);
  return { profileDone, interestsDone };
}

/** A flag that can't be written must not hold up the user: the next start asks again. */
const remember = (key: SharedKey) => writeFlag(key, true).catch(() => {});
