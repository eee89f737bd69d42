import { type ComponentProps, type ReactElement, type ReactNode, useMemo, useState } from "react";
import { FlatList, type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { RestingView } from "../../platform/drawing/resting-view";
import { keyboardDownOnDrag } from "../../platform/keyboard";
import { DsRefreshableScroll } from "../ds/DsRefreshableScroll";
import { useRowsMoved } from "../rows-moved";
import { useSettledRows } from "../settled-rows";
import { inRows } from "./in-rows";
import { ListEnd } from "./ListEnd";
import { PageNote } from "./PageNote";
import type { Pages } from "./pages";
import { useNextPage } from "./use-next-page";

interface PagedScrollProps<Item> extends Omit<ComponentProps<typeof ListEnd>, "pages" | "error"> {
  pages: Pages<Item>;
  /** How many items stand side by side. */
  columns?: number;
  /** What scrolls along above and below the items. */
  header?: ReactElement;
  footer?: ReactNode;
  tryAgainLabel?: string;
  /** What was done on the page, and failed. */
  complaint?: string;
  /** For a list below a field that is typed in: dragging it pulls the keyboard down. */
  lowersKeyboard?: boolean;
  contentContainerStyle?: StyleProp<ViewStyle>;
  children: (item: Item, index: number) => ReactNode;
}

/** A list of any length, to refresh and to go on with. It draws only what is near the screen. */
export function PagedScroll<Item extends { id: string }>({
  pages,
  columns = 1,
  header,
  footer,
  tryAgainLabel,
  complaint = "",
  lowersKeyboard,
  contentContainerStyle,
  children,
  ...end
}: PagedScrollProps<Item>) {
  const { isFirstLoad, reload, tryAgain = reload, loadMore } = pages;
  const items = useSettledRows(pages.items, "id");
  const error = pages.errorBelow(items);
  const rows = useMemo(() => inRows(items, columns), [items, columns]);
  // What the server tells anew in the header pushes the rows down.
  const [top, setTop] = useState<number>();
  const ids = useMemo(() => items.map(({ id }) => id), [items]);
  const isResting = useRowsMoved(ids, { top });
  // A failed page waits for the user.
  const nextPage = useNextPage(rows.length, end.loadMoreLabel || error ? undefined : loadMore);
  return (
    <>
      <FlatList
        data={rows}
        keyExtractor={([first]) => first.id}
        renderItem={({ item: row, index }) => (
          <RestingView isResting={isResting} style={styles.row}>
            {row.map((item, column) => (
              // Android reads views by their place: without one of its own, neighbours would be mixed.
              <View
                key={item.id}
                collapsable={false}
                style={[styles.cell, { width: `${100 / columns}%` }]}
              >
                {children(item, index * columns + column)}
              </View>
            ))}
          </RestingView>
        )}
        ListHeaderComponent={
          header && (
            <View
              onLayout={({ nativeEvent }) => setTop(Math.round(nativeEvent.layout.height))}
              style={styles.header}
            >
              {header}
            </View>
          )
        }
        ListFooterComponent={
          <>
            <ListEnd pages={{ ...pages, items }} error={error} {...end} />
            {footer}
          </>
        }
        ListFooterComponentStyle={styles.footer}
        {...nextPage}
        {...(lowersKeyboard && keyboardDownOnDrag)}
        windowSize={SCREENS_DRAWN}
        renderScrollComponent={(scroll) => (
          <DsRefreshableScroll
            {...scroll}
            // With nothing to see yet, the wheel is enough.
            refreshing={isFirstLoad ? false : undefined}
            onRefresh={reload}
          />
        )}
        contentContainerStyle={[styles.content, contentContainerStyle]}
      />
      {/* In sight wherever the list stands: a page can fail at its end, a refresh at its top. */}
      <PageNote
        // One failure of the network is told once.
        error={[...new Set([complaint, error])].filter(Boolean).join("\n")}
        onTryAgain={error ? tryAgain : undefined}
        tryAgainLabel={tryAgainLabel}
      />
    </>
  );
}

/** How much is drawn around what shows and with it, in heights of the list. */
const SCREENS_DRAWN = 9;
const GAP = 12;

const styles = StyleSheet.create({
  content: { paddingHorizontal: 20, paddingTop: 8, paddingBottom: 24 },
  header: { gap: 24, paddingBottom: GAP },
  footer: { gap: 12 },
  // Distances within the items, not between them: the list counts only heights.
  row: { flexDirection: "row", marginHorizontal: -GAP / 2, paddingBottom: GAP },
  cell: { paddingHorizontal: GAP / 2 },
});
