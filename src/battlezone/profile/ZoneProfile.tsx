import type { Session } from "../../services/http/session";
import { UnbuiltPart } from "../core/home/UnbuiltPart";

export interface ZoneProfileProps {
  session: Session;
  /** Another one asks for the profile itself; 0 for none. */
  profileToken: number;
  /** Whether one of its pages has the whole screen. */
  onFull: (isFull: boolean) => void;
  /** A fight was booked. */
  onBooked: () => void;
}

/** The user as a fighter, with their challenges and fights. */
export const ZoneProfile = (_: ZoneProfileProps) => <UnbuiltPart name="Profile" />;
