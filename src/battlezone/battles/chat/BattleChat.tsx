import type { Session } from "../../../services/http/session";
import type { Battle } from "../../core/battles-client";
import type { RoleGrants } from "../role-grants";

export interface BattleChatProps {
  session: Session;
  battle: Battle;
  grants: RoleGrants;
  /** Opens the purse, while volts can be sent. */
  onRaise?: () => void;
}

/** The chat of a fight, at the foot of its stage; it can take the whole screen. */
export function BattleChat(_: BattleChatProps) {
  return null;
}
