import { announce } from "../platform/announce";

/** It pauses so long after each time: a screen reader would never be done with what goes on by itself. */
const PAUSE_MS = 8000;

/** Says what goes on by itself, like a talk or a score: of what came in a pause only the newest. */
export function createCalmVoice(most: number) {
  let waiting: readonly string[] = [];
  let isOpen = false;
  let isHeld = false;
  let isPausing = false;

  function speak(): void {
    isPausing = waiting.length > 0 && !isHeld;
    if (!isPausing) return;
    announce(waiting.join("\n"));
    waiting = [];
    setTimeout(speak, PAUSE_MS);
  }

  return {
    /** From now on it is heard, until the answer is called. What waits then is out of sight. */
    open(): () => void {
      isOpen = true;
      return () => {
        isOpen = false;
        waiting = [];
      };
    },
    /** Until the answer is called, it keeps what it has to say. */
    hold(): () => void {
      isHeld = true;
      return () => {
        isHeld = false;
        if (!isPausing) speak();
      };
    },
    /** An empty text takes the place of another, and isn't said. */
    say(...news: readonly string[]): void {
      if (!isOpen) return;
      waiting = [...waiting, ...news].slice(-most).filter(Boolean);
      if (!isPausing) speak();
    },
  };
}
