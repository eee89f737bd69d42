import type { Session } from "../../../services/http/session";
import type { Fighter } from "../../core/fighters-client";
import { UnbuiltPart } from "../../core/home/UnbuiltPart";

/** Who is to be challenged. */
export type Opponent = Pick<Fighter, "user_id" | "name" | "location" | "occupation">;

export interface BattleBookingFlowProps {
  session: Session;
  /** Without one, all challenges and booked fights show. */
  opponent?: Opponent;
  onClose: () => void;
}

/** Challenges a fighter. */
export const BattleBookingFlow = ({ opponent, onClose }: BattleBookingFlowProps) => (
  <UnbuiltPart name={opponent?.name ?? "Challenges"} onClose={onClose} />
);
