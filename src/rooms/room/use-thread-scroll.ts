import { useEffect, useState } from "react";
import type { ScrollView } from "react-native";
import { keyboardHeight } from "../../platform/keyboard";
import { holdContentAt } from "../../platform/scrolling/hold-content";
import { watchScrollView } from "../../platform/scrolling/watch-scroll-view";
import type { Save } from "../../services/use-saves";
import type { ThreadScroll } from "../thread/room-view.types";
import type { OpenedRoom } from "./opened-room";
import { openedThread, type ThreadEvent, threadScroll } from "./thread-scroll";

/** Moves the thread by its rules. Nothing is drawn anew for it. */
export function useThreadScroll(opened: OpenedRoom, save: Save, isCovered: boolean) {
  const [thread] = useState(() => followThread(opened, save));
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

export type TellThread = (event: ThreadEvent) => void;

function followThread({ posts, loadOlderPosts }: OpenedRoom, save: Save) {
  let thread = openedThread;
  let view: ScrollView | null = null;

  const tell: TellThread = (event) => {
    const [next, move] = threadScroll(thread, event);
    thread = next;
    if (move === "load older posts") loadOlder();
    else if (move?.to === "end") view?.scrollToEnd({ animated: move.animated });
    else if (move && view) holdContentAt(view, move.to);
  };
  function loadOlder() {
    // Asked at every bit of scrolling near the top.
    if (posts.get().next_cursor === null) return;
    const load = async () => {
      try {
        return await loadOlderPosts();
      } catch (failure) {
        tell({ kind: "older posts failed" });
        throw failure;
      }
    };
    void save("older posts", "Could not load earlier messages", load, (wereAny) => {
      if (wereAny) tell({ kind: "older posts added" });
    });
  }
  const onDrag = () => tell({ kind: "dragged" });
  const onContentHeight = (contentHeight: number) =>
    tell({ kind: "content laid out", contentHeight });

  const scroll: ThreadScroll = {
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
