import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { DsLoadingWheel } from "../ds/DsLoadingWheel";
import { useAsking } from "../use-asking";
import { EmptyNote } from "./EmptyNote";
import { GlowButton } from "./GlowButton";
import type { Pages } from "./pages";

interface ListEndProps {
  pages: Omit<Pages<unknown>, "errorBelow">;
  /** What is told below the list; "" for nothing. */
  error: string;
  /** Shows when there is nothing: a few words, or an `EmptyNote` that says more. */
  empty: ReactNode;
  /** Names the wheel of the first load. */
  loadingLabel?: string;
  /** Names a button for the next page, which otherwise loads as the user nears the end. */
  loadMoreLabel?: string;
  /** What stands on that button. */
  loadMoreText?: string;
}

/** Below the last item of a list: more of them, or why there are none. */
export function ListEnd({
  pages,
  error,
  empty,
  loadingLabel,
  loadMoreLabel,
  loadMoreText = "Load more",
}: ListEndProps) {
  const { items, isFirstLoad, hasMore, isLoadingMore, tryAgain = pages.reload } = pages;
  const { isAsking, ask } = useAsking();
  if (isFirstLoad) return <DsLoadingWheel onGlow label={loadingLabel} />;
  if (hasMore && loadMoreLabel) {
    return (
      <GlowButton
        label={isLoadingMore || isAsking ? "Loading" : loadMoreText}
        aria-label={loadMoreLabel}
        onPress={error ? () => ask(tryAgain) : pages.loadMore}
      />
    );
  }
  if (error) return null;
  // As high without its wheel: a list whose height changes asks for a page.
  if (hasMore) {
    return (
      <View style={styles.next}>
        {isLoadingMore && <DsLoadingWheel onGlow label="Loading more" />}
      </View>
    );
  }
  if (items.length > 0) return null;
  return typeof empty === "string" ? <EmptyNote title={empty} /> : empty;
}

const styles = StyleSheet.create({ next: { height: 96 } });
