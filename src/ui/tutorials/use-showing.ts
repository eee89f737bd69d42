import { useState } from "react";
import { createStore, type Store } from "../../platform/store";
import type { Story } from "./story";

/** One slide's time on the screen. */
interface Showing {
  /** Tells this time from others, of the same slide too. */
  turn: number;
  index: number;
  stopped: boolean;
  /** The share of the slide that has played, from 0 to 1. */
  progress: Store<number>;
}

const show = (index: number, turn: number): Showing => ({
  turn,
  index,
  stopped: false,
  progress: createStore(0),
});

/** Leads through a story's slides, from the first one each time that it opens. */
export function useShowing(story: Story, visible: boolean, onClose?: () => void) {
  const [showing, setShowing] = useState(() => show(0, 0));
  const [last, setLast] = useState({ id: story.id, visible });
  if (last.id !== story.id || last.visible !== visible) {
    setLast({ id: story.id, visible });
    // A closing story keeps its slide, which shrinks into the banner.
    if (visible || last.id !== story.id) setShowing(show(0, showing.turn + 1));
  }

  const go = (step: 1 | -1) => {
    const next = showing.index + step;
    // A clip may still end while its story closes.
    if (!visible || next < 0) return;
    if (next === story.slides.length) onClose?.();
    // Counted from the slide that was drawn: its end and a tap in one moment move one slide.
    else setShowing(show(next, showing.turn + 1));
  };
  const stopClip = () => setShowing((now) => ({ ...now, stopped: !now.stopped }));

  return { ...showing, go, stopClip };
}
