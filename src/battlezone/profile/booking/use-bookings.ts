import { ApiError } from "../../../services/http/api-error";
import type { Session } from "../../../services/http/session";
import { useAnswer, type When } from "../../../services/server-data/use-answer";
import { type BookingDesk, loadBookings } from "./bookings-client";

/** The user's challenges and booked fights: all who show them go by one answer. */
export const useBookings = (session: Session, when: When = {}) =>
  useAnswer({
    ...when,
    queryKey: [session.deviceKey, "bookings"],
    ask: () => loadBookings(session),
    failed: "Could not load bookings",
  });

/** Shows them as they are now; fails when they can't be read. */
export async function readDesk(
  bookings: Pick<ReturnType<typeof useBookings>, "reload" | "load">,
): Promise<BookingDesk> {
  if (!(await bookings.reload())) throw new ApiError(0, "No answer");
  return bookings.load();
}
