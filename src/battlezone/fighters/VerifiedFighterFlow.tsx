import type { Session } from "../../services/http/session";
import type { Fighter } from "../core/fighters-client";
import { UnbuiltPart } from "../core/home/UnbuiltPart";

export interface VerifiedFighterFlowProps {
  session: Session;
  /** Another one asks for a fighter; 0 for none. */
  fighterToken: number;
  fighterUserId: string;
  /** Whether one of its pages has the whole screen: everything but the list of fighters. */
  onFull: (isFull: boolean) => void;
  onChallenge: (fighter: Fighter) => void;
  /** Leads back to where the fighter was asked for; false when that was right here. */
  onExitEntry: () => boolean;
  /** The user has sent a request, and may be a fighter now. */
  onApplied: () => void;
}

/** The fighters, their pages and their communities. */
export const VerifiedFighterFlow = (_: VerifiedFighterFlowProps) => <UnbuiltPart name="Fighters" />;
