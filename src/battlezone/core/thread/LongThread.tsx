/*
 * Draws a thread page by page. `useNearPages` marks the pages near the shown one; those are drawn
 * and measured, while the others become blank views of the same height, so the scroll length
 * holds. Scrolling goes to `follow`, which moves the shown page, and layout fills `heights`, which
 * sizes a page once it is blank.
 */
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { holdContent } from "../../../platform/scrolling/hold-content";
import { KeyboardScrollView } from "../../../ui/keyboard/KeyboardScrollView";
import type { ThreadScrollProps } from "../../../ui/use-thread-scroll";
import { LINE_GAP, type ThreadLine } from "./line-pages";
import { useNearPages } from "./use-near-pages";

interface LongThreadProps<Line> {
  /** The oldest first. */
  lines: readonly Line[];
  scroll: ThreadScrollProps;
  /** Stands where there are no lines. */
  empty?: ReactNode;
  /** Comes after the last line. */
  end?: ReactNode;
  /**
   * Called through `map`, so the node it returns needs a key.
   */
  children: (line: Line) => ReactNode;
}

/** What was said, however long that goes on: only the lines near the screen are drawn. */
export function LongThread<Line extends ThreadLine>(props: LongThreadProps<Line>) {
  const { lines, scroll, empty, end, children } = props;
  // `heights` is a map changed in place: a new measure causes no render and is read at the next
  // one.
  const { pages, heights, follow } = useNearPages(lines);
  return (
    <KeyboardScrollView
      {...scroll}
      {...holdContent(0)}
      onScroll={(event) => {
        // This handler replaces the one spread in from `scroll`, so that one has to be called by
        // hand.
        scroll.onScroll?.(event);
        follow(event.nativeEvent);
      }}
      style={styles.thread}
      contentContainerStyle={styles.content}
    >
      {lines.length === 0 && empty}
      {pages.map((page) =>
        page.isNear ? (
          <View
            key={page.id}
            onLayout={({ nativeEvent }) => heights.set(page.id, nativeEvent.layout.height)}
            style={styles.page}
          >
            {page.lines.map(children)}
          </View>
        ) : (
          <View key={page.id} style={{ height: page.height }} />
        ),
      )}
      {end}
    </KeyboardScrollView>
  );
}

/**
 * `LINE_GAP` stands both between pages and inside them, so a page border can't be seen.
 */
const styles = StyleSheet.create({
  thread: { flex: 1 },
  content: {
    flexGrow: 1,
    justifyContent: "flex-end",
    gap: LINE_GAP,
    paddingHorizontal: 16,
    paddingVertical: 12,
  },
  page: { gap: LINE_GAP },
});
