import type { Battle } from "../../core/battles-client";
import type { RoleGrants } from "../role-grants";

export interface BattleHereScreenProps {
  battle: Battle;
  grants: RoleGrants;
  onClose: () => void;
}

/** Who is in a fight's room, over the whole stage. */
export function BattleHereScreen(_: BattleHereScreenProps) {
  return null;
}
