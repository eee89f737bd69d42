import type { ZoneOffer } from "../../../core/zone-fights-client";

interface OfferDialogProps {
  /** The challenge to answer; null closes the dialog. */
  offer: ZoneOffer | null;
  /** How many have challenged the user. */
  count: number;
  /** How much pulse the user holds. */
  balance: number;
  /** What is under way: an offer's id while it is accepted, "decline-" before it while it is declined. */
  busy: string;
  /** What failed last. */
  error: string;
  onAccept: (offer: ZoneOffer) => void;
  onDecline: (offer: ZoneOffer) => void;
  /** Shows all challenges. */
  onShowAll: () => void;
  onClose: () => void;
}

/** Somebody has challenged the user. */
export const OfferDialog = (_: OfferDialogProps) => null;
