import { type ComponentProps, memo, type ReactNode, useLayoutEffect, useMemo, useRef } from "react";
import { type ScrollView, View } from "react-native";
import { RestingView } from "../../platform/drawing/resting-view";
import { holdContent } from "../../platform/scrolling/hold-content";
import { KeyboardScrollView } from "../keyboard/KeyboardScrollView";
import { useRowsMoved } from "../rows-moved";
import type { LineId, ThreadLine } from "./near-lines";
import { OnItsWay } from "./OnItsWay";
import { useNearLines } from "./use-near-lines";
import type { Thread } from "./use-thread";

interface LongThreadProps<Line>
  extends Pick<
    ComponentProps<typeof ScrollView>,
    "style" | "contentContainerStyle" | "showsVerticalScrollIndicator" | "nestedScrollEnabled"
  > {
  thread: Thread;
  /** The oldest first. */
  lines: readonly Line[];
  /** Between two lines, in points. */
  gap: number;
  /** The line that the user has opened something under: that comes into sight. */
  openId?: LineId | null;
  /** What scrolls along above and below the lines. */
  head?: ReactNode;
  end?: ReactNode;
  /** One and the same function draws no line anew that hasn't changed. */
  children: (line: Line) => ReactNode;
}

/** What was said, however long that goes on: only the lines near the screen are drawn. */
export function LongThread<Line extends ThreadLine>(props: LongThreadProps<Line>) {
  const { thread, lines, gap, openId = null, head, end, children, ...scroll } = props;
  const { parts, measure } = useNearLines(thread, lines, gap, openId);
  const { tell, follow, place } = thread;
  // Seen from the end, where new ones push the others up. What is open keeps its place.
  const fromEnd = useMemo(() => lines.map(({ id }) => `${id}`).reverse(), [lines]);
  const isResting = useRowsMoved(fromEnd, { isHeld: !place.get().followsEnd });
  const view = useRef<ScrollView>(null);
  const fixedChildren = head ? 1 : 0;
  useLayoutEffect(
    () => (view.current ? follow(view.current, fixedChildren) : undefined),
    [follow, fixedChildren],
  );
  return (
    <KeyboardScrollView
      {...holdContent(fixedChildren)}
      {...scroll}
      contentOffset={END}
      ref={view}
      contentContainerStyle={[scroll.contentContainerStyle, { gap }]}
      onScrollBeginDrag={() => tell({ kind: "dragged" })}
      onScroll={({ nativeEvent: { contentOffset, contentSize, layoutMeasurement } }) => {
        const toEnd = contentSize.height - layoutMeasurement.height - contentOffset.y;
        tell({ kind: "scrolled", offset: contentOffset.y, toEnd });
      }}
      onLayout={({ nativeEvent }) => tell({ kind: "laid out", height: nativeEvent.layout.height })}
      onContentSizeChange={(_width, contentHeight) =>
        tell({ kind: "content laid out", contentHeight })
      }
    >
      {head && <View style={{ gap, flexGrow: lines.length > 0 ? 0 : 1 }}>{head}</View>}
      {parts.map((part) =>
        "height" in part ? (
          <View key={part.key} style={{ height: part.height }} />
        ) : (
          <Row
            key={part.line.id}
            line={part.line}
            isResting={isResting && part.line.id !== openId}
            draw={children}
            onMeasure={measure}
          />
        ),
      )}
      {end}
    </KeyboardScrollView>
  );
}

/** Where a phone shows it from its first frame on. */
const END = { x: 0, y: 1_000_000 };

interface RowProps<Line> {
  line: Line;
  isResting: boolean;
  draw: (line: Line) => ReactNode;
  onMeasure: (id: LineId, top: number, height: number) => void;
}

const Row = memo(function Row<Line extends ThreadLine>(props: RowProps<Line>) {
  const { line, isResting, draw, onMeasure } = props;
  return (
    <RestingView
      isResting={isResting}
      onLayout={({ nativeEvent: { layout } }) => onMeasure(line.id, layout.y, layout.height)}
    >
      <OnItsWay line={line}>{draw(line)}</OnItsWay>
    </RestingView>
  );
}) as <Line extends ThreadLine>(props: RowProps<Line>) => ReactNode;
