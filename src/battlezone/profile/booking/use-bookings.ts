import type { Session } from "../../../services/http/session";
import { useAnswer, type When } from "../../../services/server-data/use-answer";
import { loadBookings } from "./bookings-client";

/** The user's challenges and booked fights: all who show them go by one answer. */
export const useBookings = (session: Session, when: When = {}) =>
  useAnswer({
    ...when,
    queryKey: [session.deviceKey, "bookings"],
    ask: () => loadBookings(session),
    failed: "Could not load bookings",
  });
