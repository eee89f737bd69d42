import type { ScrollView, ScrollViewProps } from "react-native";

/** The browser has no such properties. */
export const holdContent = (_fixedChildren: number): ScrollViewProps => ({});

/** Does what the phone does for them, before a change of the content is seen. The answer ends it. */
export function holdContentIn(view: ScrollView, fixedChildren: number): () => void {
  const scroller: HTMLElement = view.getScrollableNode();
  const content: HTMLElement = view.getInnerViewNode();
  /** The children as they were laid out last, in points from the content's top. */
  let places: { child: Element; top: number; end: number }[] = [];
  /** Where the user saw the scroll view last. */
  let offset = scroller.scrollTop;
  const see = () => {
    offset = scroller.scrollTop;
  };

  const measure = () => {
    const { top: start } = content.getBoundingClientRect();
    return [...content.children].slice(fixedChildren).map((child) => {
      const { top, bottom } = child.getBoundingClientRect();
      return { child, top: top - start, end: bottom - start };
    });
  };
  const hold = () => {
    const now = measure();
    // Content that has got shorter has moved it already.
    if (offset <= scroller.scrollHeight - scroller.clientHeight) see();
    const held = places.find(({ child, end }) => end > offset && child.isConnected);
    const moved = held ? (now.find(({ child }) => child === held.child)?.top ?? 0) - held.top : 0;
    // Less is a matter of rounding, and would end a scroll that is under way.
    if (Math.abs(moved) >= 1) {
      scroller.scrollTop = offset + moved;
      see();
    }
    places = now;
  };

  scroller.addEventListener("scroll", see, { passive: true });
  const sizes = new ResizeObserver(hold);
  sizes.observe(content);
  // What is put in and taken out can change places in content of the same height.
  const children = new MutationObserver(hold);
  children.observe(content, { childList: true });
  return () => {
    scroller.removeEventListener("scroll", see);
    sizes.disconnect();
    children.disconnect();
  };
}
