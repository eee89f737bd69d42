import type { Session } from "../../services/http/session";

/** How far an errand with the phone's own data has come. */
export type PhoneAnswer = "ready" | "denied" | "unavailable" | "failed" | "off";

/** Whether a message is about parcels or orders, and not about what they cost. */
export const asksDelivery = (_text: string): boolean => false;

/** Uploads older texts until the server knows enough deliveries, for as long as somebody waits. */
export async function searchDeliveryTexts(
  _session: Session,
  _isAwaited: () => boolean,
): Promise<PhoneAnswer> {
  return "unavailable";
}
