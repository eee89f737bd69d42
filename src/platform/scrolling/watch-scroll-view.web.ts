import type { ScrollView } from "react-native";
import type { ScrollWatch } from "./watch-scroll-view.types";

/** Tells what the browser's scroll view leaves out, or tells a moment too late. The answer ends it. */
export function watchScrollView(view: ScrollView, { onDrag, onContentHeight }: ScrollWatch) {
  const scroller: HTMLElement = view.getScrollableNode();
  const content: HTMLElement = view.getInnerViewNode();
  // The browser would keep the content in its place by itself, on top of what the app does for that.
  scroller.style.setProperty("overflow-anchor", "none");

  const listening = new AbortController();
  const options = { signal: listening.signal, passive: true };
  scroller.addEventListener("wheel", onDrag, options);
  scroller.addEventListener("touchmove", onDrag, options);
  const sizes = new ResizeObserver(() => onContentHeight(content.offsetHeight));
  sizes.observe(content);
  return () => {
    listening.abort();
    sizes.disconnect();
  };
}
