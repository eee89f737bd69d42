import { type ComponentPropsWithRef, useEffect, useState } from "react";
import type { ScrollView } from "react-native";
import { keyboardHeight } from "../platform/keyboard";
import { holdContentAt } from "../platform/scrolling/hold-content";
import { watchScrollView } from "../platform/scrolling/watch-scroll-view";
import { openedThread, type ThreadEvent, threadScroll } from "./thread-scroll";

export type TellThread = (event: ThreadEvent) => void;

/** How a thread's scroll view is followed and moved. */
export type ThreadScrollProps = Pick<
  ComponentPropsWithRef<typeof ScrollView>,
  "ref" | "onScrollBeginDrag" | "onScroll" | "onLayout" | "onContentSizeChange"
>;

/** Has older posts come, and tells the thread when they have. Asked at every bit of scrolling near the top. */
type LoadOlder = (tell: TellThread) => void;

/** Moves a thread by its rules. Nothing is drawn anew for it. Only the first `loadOlder` counts. */
export function useThreadScroll(loadOlder: LoadOlder, isCovered = false) {
  const [thread] = useState(() => followThread(loadOlder));
  const { tell } = thread;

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

function followThread(loadOlder: LoadOlder) {
  let thread = openedThread;
  let view: ScrollView | null = null;

  const tell: TellThread = (event) => {
    const [next, move] = threadScroll(thread, event);
    thread = next;
    if (move === "load older posts") loadOlder(tell);
    else if (move?.to === "end") view?.scrollToEnd({ animated: move.animated });
    else if (move && view) holdContentAt(view, move.to);
  };
  const onDrag = () => tell({ kind: "dragged" });
  const onContentHeight = (contentHeight: number) =>
    tell({ kind: "content laid out", contentHeight });

  const scroll: ThreadScrollProps = {
    ref(shown) {
      if (!shown) return;
      view = shown;
      const stop = watchScrollView(shown, { onDrag, onContentHeight });
      return () => {
        view = null;
        stop();
      };
    },
    onScrollBeginDrag: onDrag,
    onScroll({ nativeEvent: { contentOffset, contentSize, layoutMeasurement } }) {
      const toEnd = contentSize.height - layoutMeasurement.height - contentOffset.y;
      tell({ kind: "scrolled", offset: contentOffset.y, toEnd });
    },
    onLayout: ({ nativeEvent }) => tell({ kind: "laid out", height: nativeEvent.layout.height }),
    onContentSizeChange: (_width, height) => onContentHeight(height),
  };
  return { scroll, tell };
}
