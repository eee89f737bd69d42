/** The phone's clock dialog. This module keeps what it shows; the preview draws it. */
import { createStore } from "./store";

export interface OpenClock {
  /** As in 19:30. */
  shown: string;
  /** Takes the picked time, or null when the dialog was waved away. */
  answer: (picked: string | null) => void;
}

export const openClock = createStore<OpenClock | null>(null);

export const closeClock = (): void => openClock.get()?.answer(null);

export function pickTimeOfDay(shown: string): Promise<string | null> {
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
