/** Which steps the setup wizard takes. */
export type WizardMode = "full" | "grantsOnly" | "interestsOnly";

/** What the setup wizard has settled by its end. */
export interface WizardFinish {
  profileDone?: boolean;
  interestsDone?: boolean;
}

/** Null is not known. */
interface SetupSoFar {
  profileDone: boolean | null;
  pendingGrants: boolean;
  interestsDone: boolean | null;
}

/**
 * The wizard that a signed-in user still has before them, or none. What isn't known calls for none: the
 * persona that somebody has would be replaced.
 */
export function wizardModeAfterSignIn(setup: SetupSoFar): WizardMode | null {
  if (setup.profileDone === false) return "full";
  if (setup.pendingGrants) return "grantsOnly";
  return setup.interestsDone === false ? "interestsOnly" : null;
}
