/** How Android scrolls what is higher or wider than its room. */
import type { Drawn, Place, ScreenSize } from "./drawn";
import type { Layout } from "./layout";
import type { NativeState } from "./native-state";

/**
 * A slow move isn't drawn step by step: the view stands still for so many milliseconds and then
 * jumps to its place at once.
 */
const MOTION_MS = 250;

/**
 * Any other view counts as one that scrolls down, so its x stays 0.
 */
const isSideways = ({ view }: Drawn) => view === "AndroidHorizontalScrollView";

export function createScrolling(
  { isRtl }: ScreenSize,
  layout: Layout,
  stateOf: (view: Drawn) => NativeState,
  raise: (view: Drawn, event: string, payload: object) => void,
) {
  // Moves along one axis, keeps within the content and tells the app. The content's size comes
  // from the state, so that has to be up to date before.
  function scrollTo(view: Drawn, { x, y }: Place): void {
    const state = stateOf(view);
    const { width, height } = layout.boxOf(view.tag);
    const { content, scrolled } = state;
    // The lower bound wins: content of 300 in a room of 500 gives a most of -200, and the place is
    // 0.
    const within = (at: number, most: number) => Math.max(0, Math.min(at, most));
    const place = isSideways(view)
      ? { x: within(x, content.width - width), y: 0 }
      : { x: 0, y: within(y, content.height - height) };
    // Without a change there is no event, so settle can call this after every mount without the
    // app hearing of scrolls that never were.
    if (place.x === scrolled.x && place.y === scrolled.y) return;
    state.scrolled = place;
    raise(view, "topScroll", {
      contentOffset: place,
      contentSize: { width: content.width, height: content.height },
      layoutMeasurement: { width, height },
      contentInset: { top: 0, left: 0, bottom: 0, right: 0 },
      zoomScale: 1,
    });
  }

  /** Once its content has changed: a row that is to stay in sight does (MaintainVisibleScrollPositionHelper.kt). */
  function settle(view: Drawn): void {
    const state = stateOf(view);
    // The old content has to be taken before the state gets the new one below, since both the
    // first offset and the kept row are judged by it.
    const { scrolled, content: before } = state;
    const [content] = view.children;
    const { width = 0, height = 0 } = content ? layout.boxOf(content.tag) : {};
    const rows = new Map((content?.children ?? []).map(({ tag }) => [tag, layout.boxOf(tag)]));
    state.content = { width, height, rows };

    // Where it is to begin, as soon as there is something to scroll (ReactScrollView.java).
    const { contentOffset } = view.props;
    // A former height of 0 means that nothing was laid out yet. Later changes of contentOffset
    // don't scroll.
    if (before.height === 0 && contentOffset) {
      scrollTo(view, contentOffset as Place);
      return;
    }

    // Object() turns a missing prop into an empty object, so that undefined means that no row is
    // kept.
    const from = Object(view.props.maintainVisibleContentPosition).minIndexForVisible;
    const kept = from === undefined ? [] : [...before.rows].slice(from);
    // The first row that ends below the upper edge, or else the last one. Scrolled to 250 over
    // rows of 100, that is the one at 200. If 200 of new rows come before it, it stands at 400,
    // moved is 200 and the view goes to 450.
    const [row, box] =
      kept.find(([, { y, height }]) => y + height > scrolled.y) ?? kept.at(-1) ?? [];
    // A row that is gone falls back to its old place, which makes the move 0.
    const moved = row && box ? (rows.get(row)?.y ?? box.y) - box.y : 0;
    scrollTo(view, {
      // From right to left the first in sight is the one at the right edge.
      x: scrolled.x + (isRtl && isSideways(view) ? width - before.width : 0),
      y: scrolled.y + moved,
    });
  }

  // The place is asked for when the move happens, so a slow scroll to the end heeds rows that came
  // while it waited.
  const move = (view: Drawn, placeOf: () => Place, isSlow: unknown) => {
    const go = () => scrollTo(view, placeOf());
    if (isSlow) setTimeout(go, MOTION_MS);
    else go();
  };

  return {
    scrollTo,
    settle,
    commands: {
      scrollTo: (view: Drawn, [x, y, isSlow]: unknown[]) =>
        move(view, () => ({ x: Number(x), y: Number(y) }), isSlow),
      scrollToEnd(view: Drawn, [isSlow]: unknown[]) {
        // This aims beyond the end, and scrollTo cuts it back: content of 1000 in a room of 600
        // ends at 400.
        const toEnd = () => {
          const { width, height } = stateOf(view).content;
          return { x: width, y: height };
        };
        move(view, toEnd, isSlow);
      },
      setPage: (pager: Drawn, [page]: unknown[]) => turnTo(pager, Number(page)),
      setPageWithoutAnimation: (pager: Drawn, [page]: unknown[]) => turnTo(pager, Number(page)),
    },
  };

  // Pages pass by scrollTo: there is no topScroll and no limit, and the event comes even if the
  // page is the same. Page 2 of a pager 360 wide puts x at 720.
  function turnTo(pager: Drawn, page: number): void {
    stateOf(pager).scrolled = { x: page * layout.boxOf(pager.tag).width, y: 0 };
    raise(pager, "topPageSelected", { position: page });
  }
}
