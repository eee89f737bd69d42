import type { GrantKind } from "../../services/grants/grants";
import { requiredGrantsSatisfied } from "./required-grants";
import { type SetupAccessProps, SetupAccessView } from "./SetupAccessView";
import { useAccess } from "./use-access";

interface GrantsStepProps extends SetupAccessProps {
  /** Told what each check has found, and what became of each request. */
  onStatesChange: (granted: Partial<Record<GrantKind, boolean>>) => void;
}

/** Offers the grants of a setup step. It never moves on by itself. */
export function GrantsStep({ onStatesChange, ...page }: GrantsStepProps) {
  const { grants, states, skippable = true } = page;
  const { asked, check, ask } = useAccess(grants, onStatesChange);

  return (
    <SetupAccessView
      {...page}
      asked={asked}
      canContinue={skippable || requiredGrantsSatisfied(grants, states)}
      showKeyboardProbe={grants.includes("fullAccess")}
      onToggle={ask}
      onProbeFocus={check}
    />
  );
}
