/** The phone's clock dialog. This module keeps what it shows; the preview draws it. */
import { createStore } from "./store";

export interface OpenClock {
  shown: Date;
  /** Takes the picked time, or null when the dialog was waved away. */
  answer: (picked: Date | null) => void;
}

export const openClock = createStore<OpenClock | null>(null);

/** Closes the phone's clock, which would stay over whatever opens next. */
export const closeClock = (): void => openClock.get()?.answer(null);

/**
 * Lets the user pick a time of day on the phone's own clock, which begins at `shown`. Gives the same day
 * at the picked time, or null when none was picked.
 */
export function pickTimeOfDay(shown: Date): Promise<Date | null> {
  closeClock();
  return new Promise((resolve) => {
    openClock.set({
      shown,
      answer(picked) {
        openClock.set(null);
        resolve(picked);
      },
    });
  });
}
