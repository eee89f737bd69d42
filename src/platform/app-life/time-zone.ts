/** More than the engine remembers, and so far apart that it looks each of them up. */
const DAYS = 40;
const APART = 30;

/**
 * The phone's engine remembers how far its days are from UTC, and would live in the old time zone after a
 * flight, while `Intl` follows the phone. Asked for enough others, it forgets them all. These are days to come: in
 * the past, many a zone was as far from UTC as another one is now.
 */
export function heedTimeZone(): void {
  for (let day = 0; day < DAYS; day += 1) new Date(Date.UTC(2032, 0, day * APART)).getHours();
}
