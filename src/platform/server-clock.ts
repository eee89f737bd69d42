/** How far the server's clock is ahead of the phone's, in ms. */
let lead = 0;

/**
 * The time by the server's clock, in ms: what the server has set, like the start of a fight, has come or
 * hasn't by this one. The phone's own may be minutes off.
 */
export const serverNow = (): number => Date.now() + lead;

/** A call during which the server has told its time; all in ms, by the clock of whose time it is. */
interface ToldTime {
  told: number;
  /** It was told in steps of so many. */
  step: number;
  askedAt: number;
  heardAt: number;
}

/**
 * The lead after another answer. The server wrote it at some moment of the call: as far as that allows, the
 * lead stays what it is. So a slow answer spoils nothing, and each quick one brings it closer.
 */
export function leadBy(known: number, { told, step, askedAt, heardAt }: ToldTime): number {
  const isRead = Number.isFinite(told) && heardAt >= askedAt;
  return isRead ? Math.min(Math.max(known, told - heardAt), told + step - askedAt) : known;
}

/** Learns from the time in an answer to what was asked at that moment of the phone's. */
export function hearServerTime(time: string | null, askedAt: number, step = 1): void {
  lead = leadBy(lead, { told: Date.parse(time ?? ""), step, askedAt, heardAt: Date.now() });
}
