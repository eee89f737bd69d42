import { loadLiveKit } from "./live-kit";

const holds = new Set<object>();
let last: Promise<void> = Promise.resolve();

/**
 * Takes the phone's sound as a call does while anybody holds it, and gives it back after. Changes take
 * turns, and each looks at the holds when it runs: who leaves late takes the sound from nobody.
 */
export function settleLiveSound(): Promise<void> {
  last = last
    .then(async () => {
      const { startSound, stopSound } = await loadLiveKit();
      await (holds.size > 0 ? startSound() : stopSound());
    })
    // A room without sound can still be seen.
    .catch(() => {});
  return last;
}

/** The answer ends the hold. */
export function holdLiveSound(): () => void {
  const hold = {};
  holds.add(hold);
  void settleLiveSound();
  return () => {
    if (holds.delete(hold)) void settleLiveSound();
  };
}
