import type { Session } from "../../services/http/session";
import { useNow } from "../../ui/use-now";
import { FIGHTS_PAUSE_MS, useBattles } from "../core/clients/use-battles";
import type { BookingDesk } from "./booking/bookings-client";
import { readDesk, useBookings } from "./booking/use-bookings";
import type { FightNotice } from "./notices/fight-notice";
import { profileCounts, profileNotices } from "./notices/profile-notices";

const NO_BOOKINGS: BookingDesk = { requests: [], blocks: [] };

/** The user's challenges and fights, for who waits on their profile for the other's answer. */
export function useFightNotices(session: Session, isShown: boolean) {
  const when = { enabled: isShown, refetchInterval: FIGHTS_PAUSE_MS };
  const bookings = useBookings(session, when);
  const battles = useBattles(session, when);
  const now = useNow();
  const desk = bookings.answer ?? NO_BOOKINGS;
  const fights = battles.answer ?? [];
  return {
    desk,
    items: profileNotices(desk, fights, now),
    /** Missing until both have been told. */
    counts: bookings.answer && battles.answer && profileCounts(desk, fights),
    errorBelow: (shown: readonly FightNotice[]) =>
      bookings.errorBelow(shown) || battles.errorBelow(shown) ? "Could not load fight notices" : "",
    isFirstLoad: bookings.isFirstLoad || battles.isFirstLoad,
    reload: () => Promise.all([bookings.reload(), battles.reload()]),
    /** Shows both as they are now; fails when the challenges can't be read. */
    async readDesk(): Promise<BookingDesk> {
      const [desk] = await Promise.all([readDesk(bookings), battles.renew()]);
      return desk;
    },
  };
}
