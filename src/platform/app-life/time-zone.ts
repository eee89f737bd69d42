/** Longer than the engine remembers any of them. */
const DAYS = 60;
let asked = 0;

/**
 * The phone's engine remembers how far its days are from UTC, and would live in the old time zone after a
 * flight, while `Intl` follows the phone. Asked for a day that it doesn't remember, it hears of the new zone,
 * and forgets all the others.
 */
export function heedTimeZone(): void {
  new Date(Date.UTC(1971 + (asked % DAYS), 5, 1)).getHours();
  asked += 1;
}
