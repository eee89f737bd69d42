import type { BookingRequest } from "../../core/bookings-client";
import { UnbuiltPart } from "../../core/home/UnbuiltPart";

export interface CounterScreenProps {
  request: BookingRequest;
  /** "" for none. */
  error: string;
  isSending: boolean;
  onBack: () => void;
  /** The starts to offer, as instants. */
  onSend: (starts: string[]) => void;
}

/** Offers other times for a challenge. */
export const CounterScreen = ({ onBack }: CounterScreenProps) => (
  <UnbuiltPart name="time's bad" onClose={onBack} />
);
