import { useEffect, useState } from "react";
import type { ScrollView } from "react-native";
import { onLineBack } from "../../platform/app-life/line";
import { keyboardHeight } from "../../platform/keyboard";
import { holdContentIn } from "../../platform/scrolling/hold-content";
import { onceDrawn } from "../../platform/scrolling/once-drawn";
import { watchScrollView } from "../../platform/scrolling/watch-scroll-view";
import { useSteady } from "../../platform/steady";
import { createStore } from "../../platform/store";
import { openedThread, type ThreadEvent, type ThreadMove, threadScroll } from "./thread-scroll";

/** Has older lines come, if there are any. */
type LoadOlder = (onFailed: () => void) => void;

export type Thread = ReturnType<typeof createThread>;

/** A thread that a `LongThread` shows. Nothing is drawn anew when it scrolls. */
export function useThread(loadOlder: LoadOlder, isCovered = false): Thread {
  const latest = useSteady({ loadOlder });
  const [thread] = useState(() => createThread(latest.loadOlder));
  const { tell } = thread;
  useEffect(() => onLineBack(() => tell({ kind: "server reached again" })), [tell]);

  useEffect(() => {
    if (isCovered) return;
    return keyboardHeight.subscribe(() => {
      if (keyboardHeight.get() === 0) return tell({ kind: "keyboard lowered" });
      // By the next frame the thread ends above it.
      requestAnimationFrame(() => tell({ kind: "keyboard shown" }));
    });
  }, [tell, isCovered]);

  return thread;
}

/** Moves a thread by its rules. */
export function createThread(loadOlder: LoadOlder) {
  const place = createStore(openedThread);
  let view: ScrollView | null = null;

  const go = ({ to, animated }: Exclude<ThreadMove, string>) =>
    to === "end" ? view?.scrollToEnd({ animated }) : view?.scrollTo({ y: to, animated });

  const tell = (event: ThreadEvent) => {
    const [next, ...moves] = threadScroll(place.get(), event);
    place.set(next);
    for (const move of moves) {
      if (move === "load older lines") loadOlder(() => tell({ kind: "older lines failed" }));
      else onceDrawn(() => go(move));
    }
  };

  return {
    place,
    tell,
    /** Follows a scroll view, whose first children are no lines. The answer ends it. */
    follow(shown: ScrollView, fixedChildren: number): () => void {
      view = shown;
      // First: where the thread stands is asked for after it.
      const letGo = holdContentIn(shown, fixedChildren);
      const stop = watchScrollView(shown, {
        onDrag: () => tell({ kind: "dragged" }),
        onContentHeight: (contentHeight) => tell({ kind: "content laid out", contentHeight }),
      });
      return () => {
        view = null;
        letGo();
        stop();
      };
    },
  };
}
