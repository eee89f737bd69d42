import { GlowButton } from "../../../ui/glow/GlowButton";
import type { Battle } from "../../core/clients/battles-client";
import { isFighter } from "./fight-facts";
import { useStartClock } from "./use-start-clock";

interface RejectButtonProps {
  battle: Battle;
  isBusy: boolean;
  disabled: boolean;
  onPress: () => void;
}

/** Lets a fighter call the fight off until it starts. */
export function RejectButton({ battle, isBusy, ...press }: RejectButtonProps) {
  const { toStart } = useStartClock(battle);
  // The phone's clock may be late.
  const hasBegun = toStart === 0 || battle.fight.phase === "live";
  if (!isFighter(battle) || hasBegun) return null;
  return (
    <GlowButton
      {...press}
      label={isBusy ? "Rejecting" : "Reject"}
      aria-label="Reject this fight"
      aria-busy={isBusy}
    />
  );
}
