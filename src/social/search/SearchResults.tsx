/*
 * Lists the hits page by page, in the order of the search or by title, with a short note above
 * them. Sorting touches just what has been loaded, and everything else about the pages is passed
 * on to the scroll as it came.
 */
import { useMemo } from "react";
import { StyleSheet, View } from "react-native";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { PagedScroll } from "../../ui/glow/PagedScroll";
import type { Pages } from "../../ui/glow/pages";
import { Text } from "../../ui/text";
import { compareNames } from "../../words/name-order";
import { HitRow } from "./HitRow";
import type { SearchHit } from "./search-hit";

interface SearchResultsProps {
  pages: Pages<SearchHit>;
  /** They were found by an earlier text. */
  isSearching: boolean;
  isSorted: boolean;
  onSelect: (hit: SearchHit) => void;
}

export function SearchResults({ pages, isSearching, isSorted, onSelect }: SearchResultsProps) {
  const { items } = pages;
  // Sorted afresh when the items change, so a hit from a later page can land between rows that are
  // already on the screen.
  const shown = useMemo(() => (isSorted ? sortedByTitle(items) : items), [items, isSorted]);
  // "Updating…" wins over "Sorted A–Z" when both hold.
  const note = isSearching ? "Updating…" : isSorted ? "Sorted A–Z" : "";
  return (
    <PagedScroll
      pages={{ ...pages, items: shown }}
      empty={null}
      lowersKeyboard
      // The rows stay in place when the words come and go.
      header={
        <View style={styles.head}>{note !== "" && <Text style={styles.note}>{note}</Text>}</View>
      }
    >
      {(hit) => <HitRow hit={hit} onPress={onSelect} />}
    </PagedScroll>
  );
}

/**
 * Copies first, because sort works in place and would reorder the list that pages still holds.
 */
const sortedByTitle = (hits: readonly SearchHit[]): SearchHit[] =>
  [...hits].sort((a, b) => compareNames(a.title, b.title));

const styles = StyleSheet.create({
  head: { minHeight: 24, marginVertical: -4 },
  note: { ...glowText.caption, ...glowLook.tag },
});
