import { useState } from "react";
import { type LayoutChangeEvent, ScrollView, StyleSheet, View } from "react-native";
import { RestingView } from "../../platform/drawing/resting-view";
import { useRowsMoved } from "../../ui/rows-moved";
import { PAGE_MARGIN } from "./page-margin";
import { RailCard, type RailItem } from "./RailCard";
import { SectionHead, type SectionHeadProps } from "./SectionHead";

interface NotchedRailProps extends Omit<SectionHeadProps, "inset"> {
  items: RailItem[];
}

/** A section of cards that scrolls sideways, from edge to edge of the screen; nothing without cards. */
export function NotchedRail({ items, ...head }: NotchedRailProps) {
  const [contentWidth, measureWidth] = useContentWidth();
  const [top, setTop] = useState<number>();
  const isResting = useRowsMoved(
    items.map(({ id }) => id),
    { top },
  );
  if (items.length === 0) return null;
  return (
    <View
      onLayout={(event) => {
        measureWidth(event);
        setTop(Math.round(event.nativeEvent.layout.y));
      }}
    >
      <View style={[styles.section, contentWidth > 0 && { width: contentWidth + 2 * PAGE_MARGIN }]}>
        <SectionHead {...head} inset />
        {contentWidth > 0 ? (
          <ScrollView horizontal nestedScrollEnabled showsHorizontalScrollIndicator={false}>
            <RestingView isResting={isResting} style={styles.cards}>
              {items.map((item) => (
                <RailCard key={item.id} {...item} />
              ))}
            </RestingView>
          </ScrollView>
        ) : (
          <View style={styles.unmeasured} />
        )}
      </View>
    </View>
  );
}

/** All rails stand on the same page: only the very first waits to be measured. */
let lastWidth = 0;

function useContentWidth(): [number, measure: (event: LayoutChangeEvent) => void] {
  const [width, setWidth] = useState(() => lastWidth);
  const measure = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    lastWidth = Math.round(layout.width) || lastWidth;
    setWidth(lastWidth);
  };
  return [width, measure];
}

const styles = StyleSheet.create({
  // The space below the cards, which their shadows need, is the page's own gap.
  section: { marginHorizontal: -PAGE_MARGIN, marginBottom: -16 },
  cards: { flexDirection: "row", gap: 14, paddingHorizontal: PAGE_MARGIN, paddingVertical: 16 },
  unmeasured: { height: 176 },
});
