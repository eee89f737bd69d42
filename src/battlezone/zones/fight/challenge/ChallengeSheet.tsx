import type { ZoneFights, ZoneOffer } from "../../../core/zone-fights-client";
import type { PrivateZone } from "../../../core/zones-client";

interface ChallengeSheetProps {
  visible: boolean;
  fights: ZoneFights;
  zone: PrivateZone;
  /** Whose microphones are open, by their names in the live room. */
  openMics: ReadonlySet<string>;
  /** Who is to be challenged; null for nobody yet. */
  targetId: string | null;
  /** The stake as it was typed. */
  stakeText: string;
  /**
   * What is under way: "send", an offer's id while it is accepted or withdrawn, "decline-" before it
   * while it is declined; "" for nothing.
   */
  busy: string;
  /** What failed last. */
  error: string;
  onPick: (userId: string) => void;
  onStake: (typed: string) => void;
  onSend: (userId: string, stake: number) => void;
  onWithdraw: (offer: ZoneOffer) => void;
  onAccept: (offer: ZoneOffer) => void;
  onDecline: (offer: ZoneOffer) => void;
  onClose: () => void;
}

/** Challenges somebody in the zone to a fight, and answers those who challenge the user. */
export const ChallengeSheet = (_: ChallengeSheetProps) => null;
