/*
 * Supplies the challenges that a new world starts with, and the manner in which some fighters
 * answer new ones. Times are offsets here and become real moments only when the bookings are set
 * up.
 */
import { ASHA } from "../accounts.seeds";
import { DAY, HOUR, SECOND } from "../clock";
import type { Booking } from "./booking-record";

type SeededBooking = Pick<Booking, "id" | "challenger" | "opponent" | "fightType" | "status"> & {
  /** How long after the world began. */
  starts: number;
  minutes: number;
  /**
   * Has to match the id of a battle in the list, or the booking shows no block.
   */
  battle?: string;
  /**
   * Offsets from the beginning of the world, like starts, and not from the start first asked for.
   */
  proposals?: number[];
  instant?: boolean;
};

/**
 * Between them the entries cover waiting, countered, declined and booked, and one of the waiting
 * ones is instant.
 */
export const BOOKINGS: SeededBooking[] = [
  {
    id: "sofia-to-asha",
    challenger: "sofia",
    opponent: ASHA,
    fightType: "jack",
    status: "booked",
    starts: 90 * SECOND,
    minutes: 2,
    battle: "sofia-asha",
  },
  {
    id: "priya-to-asha",
    challenger: "priya",
    opponent: ASHA,
    fightType: "high_knees",
    status: "waiting",
    starts: DAY + 3 * HOUR,
    minutes: 15,
  },
  {
    id: "imran-to-asha",
    challenger: "imran",
    opponent: ASHA,
    fightType: "squat",
    status: "waiting",
    starts: HOUR,
    minutes: 2,
    instant: true,
  },
  {
    id: "asha-to-samuel",
    challenger: ASHA,
    opponent: "samuel",
    fightType: "squat",
    status: "countered",
    starts: 2 * DAY,
    minutes: 30,
    proposals: [2 * DAY + 2 * HOUR, 3 * DAY, 3 * DAY + 5 * HOUR],
  },
  {
    id: "asha-to-greta",
    challenger: ASHA,
    opponent: "greta",
    fightType: "jack",
    status: "declined",
    starts: DAY,
    minutes: 15,
  },
];

/** How fighters who act by themselves answer a challenge. All others accept. */
export const MANNERS: Record<string, "counter" | "decline"> = {
  sofia: "counter",
  greta: "decline",
};
