/** Which steps the setup wizard takes. */
export type WizardMode = "full" | "grantsOnly" | "interestsOnly";

/** What the setup wizard has settled by its end. */
export interface WizardFinish {
  profileDone?: boolean;
  interestsDone?: boolean;
}

interface SetupSoFar {
  profileDone: boolean;
  pendingGrants: boolean;
  interestsDone: boolean;
}

/** The wizard that a signed-in user still has before them, or none. */
export function wizardModeAfterSignIn(setup: SetupSoFar): WizardMode | null {
  if (!setup.profileDone) return "full";
  if (setup.pendingGrants) return "grantsOnly";
  return setup.interestsDone ? null : "interestsOnly";
}
