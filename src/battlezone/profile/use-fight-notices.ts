import type { Session } from "../../services/http/session";
import { useAnswer } from "../../services/server-data/use-answer";
import { listBattles } from "../core/battles-client";
import { useOnScreen } from "../core/on-screen";
import { type BookingDesk, loadBookings } from "./booking/bookings-client";
import { profileCounts, profileNotices } from "./notices/profile-notices";

const NO_BOOKINGS: BookingDesk = { requests: [], blocks: [] };
const FAILED = "Could not load fight notices";

/** The user's challenges and fights. They are asked for each time the profile comes into sight. */
export function useFightNotices(session: Session) {
  const when = { enabled: useOnScreen(), refetchOnWindowFocus: true };
  const bookings = useAnswer({
    queryKey: [session.deviceKey, "bookings"],
    ask: () => loadBookings(session),
    failed: FAILED,
    ...when,
  });
  const battles = useAnswer({
    queryKey: [session.deviceKey, "battles"],
    ask: () => listBattles(session),
    failed: FAILED,
    ...when,
  });
  const desk = bookings.answer ?? NO_BOOKINGS;
  const fights = battles.answer ?? [];
  return {
    desk,
    notices: profileNotices(desk, fights),
    counts: profileCounts(desk, fights),
    error: bookings.error || battles.error ? FAILED : "",
    isFirstLoad: bookings.isFirstLoad || battles.isFirstLoad,
    reload: () => Promise.all([bookings.reload(), battles.reload()]),
  };
}
