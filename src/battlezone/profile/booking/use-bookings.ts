import { ApiError } from "../../../services/http/api-error";
import type { Session } from "../../../services/http/session";
import { changeAnswer, type ServerKey } from "../../../services/server-data/changes";
import { useAnswer, type When } from "../../../services/server-data/use-answer";
import { type BookingDesk, type BookingRequest, loadBookings } from "./bookings-client";

const keyOf = ({ deviceKey }: Session): ServerKey => [deviceKey, "bookings"];

/** The user's challenges and booked fights: all who show them go by one answer. */
export const useBookings = (session: Session, when: When = {}) =>
  useAnswer({
    ...when,
    queryKey: keyOf(session),
    ask: () => loadBookings(session),
    failed: "Could not load bookings",
  });

/** Shows what an answer has changed in a challenge: reads may not know of it yet. */
export const showAnswered = (
  session: Session,
  requestId: string,
  changed: Partial<BookingRequest>,
): void =>
  changeAnswer<BookingDesk>(keyOf(session), (desk) => ({
    ...desk,
    requests: desk.requests.map((one) => (one.id === requestId ? { ...one, ...changed } : one)),
  }));

/** Shows them as they are now; fails when they can't be read. */
export async function readDesk(
  bookings: Pick<ReturnType<typeof useBookings>, "renew" | "load">,
): Promise<BookingDesk> {
  if (!(await bookings.renew())) throw new ApiError(0, "No answer");
  return bookings.load();
}
