import { SHARED_KEYS, type SharedKey } from "../../platform/keyboard-side/shared-keys";
import type { Session } from "../../services/http/session";
import { writeFlag } from "../../services/shared-store/shared-store";
import { storeFor } from "../../services/shared-store/store-for";
import type { WizardFinish, WizardMode } from "../wizard-mode";

/** Remembers how far the wizard has come, one flag after the other; gives what it has settled. */
export async function keepSetup(
  session: Session,
  mode: WizardMode,
  completedStepIds: string[],
): Promise<WizardFinish> {
  // A flag that can't be written must not hold up the user: the next start asks again.
  const remember = (key: SharedKey) => storeFor(session, key, "true").catch(() => {});
  const interestsDone = completedStepIds.includes("interests");
  if (interestsDone) await remember(SHARED_KEYS.interestsSetupDone);
  if (mode !== "full") return { interestsDone };

  const profileDone = completedStepIds.includes("persona");
  await writeFlag(SHARED_KEYS.onboarded, true).catch(() => {});
  if (profileDone) await remember(SHARED_KEYS.profileSetupDone);
  return { profileDone, interestsDone };
}
