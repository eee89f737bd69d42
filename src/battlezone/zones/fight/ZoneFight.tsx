import type { Session } from "../../../services/http/session";
import type { Fighters } from "../../core/stages/fighter-seats";
import type { PrivateZone } from "../../core/zones-client";

/** Somebody in the zone is to be challenged. Each press is another request. */
export interface ChallengeRequest {
  userId: string;
}

export interface ZoneFightProps {
  session: Session;
  zone: PrivateZone;
  /** Whose microphones are open, by their names in the live room. */
  openMics: ReadonlySet<string>;
  /** False while the user leaves: then no camera is read. */
  isSensing: boolean;
  challenge: ChallengeRequest | null;
  /** Whether the user fights, or will in a moment: then the others see their camera. */
  onPublish: (isFighting: boolean) => void;
  /** Who is on the stage; null between two fights. */
  onFighters: (fighters: Fighters | null) => void;
  /** How much pulse the user holds. */
  onPulse: (balance: number) => void;
}

/** The fights of a private zone. */
export const ZoneFight = (_: ZoneFightProps) => null;
