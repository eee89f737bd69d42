import type { GrantKind } from "../services/grants/grants";
import type { WizardStep } from "./wizard-step";

interface GrantState {
  grant: GrantKind;
  granted: boolean;
  accessibilityOn: boolean;
  /** The keyboard is enabled and in use. */
  keyboardReady: boolean;
}

/** Whether the start asks for a grant: the keyboard and accessibility stand in for each other. */
export function includeStartupGrant(state: GrantState): boolean {
  if (state.granted) return false;
  switch (state.grant) {
    case "mic":
    case "location":
      return false;
    case "accessibility":
      return !state.keyboardReady;
    case "enableIme":
    case "defaultIme":
      return !state.accessibilityOn;
    default:
      return true;
  }
}

/** A page shows all of these that it has as long as one of them is missing. */
const SHOWN_TOGETHER: readonly GrantKind[] = ["mic", "enableIme", "defaultIme"];

/**
 * The steps that still have something to ask for.
 *
 * @param readsChats the keyboard's service is on, whoever has turned it on
 */
export function filterUngrantedGrantGuideSteps(
  steps: readonly WizardStep[],
  granted: Record<GrantKind, boolean>,
  readsChats: boolean,
): WizardStep[] {
  const accessibilityOn = granted.accessibility;
  const keyboardReady = granted.enableIme && granted.defaultIme;
  // No keyboard stands in for the word of somebody whose chats a service could read that is on already.
  const waitsForWord = readsChats && !accessibilityOn;
  const isAskedFor = (grant: GrantKind) =>
    (grant === "accessibility" && waitsForWord) ||
    includeStartupGrant({ grant, granted: granted[grant], accessibilityOn, keyboardReady });

  return steps.flatMap((step): WizardStep[] => {
    if (step.kind === "grantGuide") return isAskedFor(step.grant) ? [step] : [];
    if (step.kind !== "grants") return [step];

    const together = step.grants.filter((grant) => SHOWN_TOGETHER.includes(grant));
    const others = step.grants.filter((grant) => !together.includes(grant) && isAskedFor(grant));
    const isPending = others.length > 0 || together.some((grant) => !granted[grant]);
    return isPending ? [{ ...step, grants: [...others, ...together] }] : [];
  });
}
