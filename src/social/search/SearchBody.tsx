/*
 * Decides what stands below the search field: a loading wheel, the list of results, a note that
 * nothing was found, or the panel for an empty field. The choice follows from the typed text, the
 * source and the state of the pages, tested in that order of precedence: waiting first, then
 * results, then the rest. Only the list and the panel can select a hit.
 */
import { StyleSheet, View } from "react-native";
import { DsLoadingWheel } from "../../ui/ds/DsLoadingWheel";
import { ErrorNote } from "../../ui/glow/ErrorNote";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { KeyboardScrollView } from "../../ui/keyboard/KeyboardScrollView";
import { Text } from "../../ui/text";
import { useArrivalAnnounced } from "../../ui/use-announced";
import { foundWords } from "../../words/found";
import { isSuggestPerson } from "../../writer/people/suggest-people";
import type { SearchSource } from "../search-source";
import { SearchIdlePanel } from "./SearchIdlePanel";
import { SearchResults } from "./SearchResults";
import { SEARCH_COPY } from "./search-copy";
import type { SearchHit } from "./search-hit";
import type { Search } from "./use-search-controller";

interface SearchBodyProps {
  source: SearchSource;
  search: Search;
  isSorted: boolean;
  onPickRecent: (label: string) => void;
  onSelect: (hit: SearchHit) => void;
}

/** What there is to see below the search field. */
export function SearchBody({ source, search, isSorted, onPickRecent, onSelect }: SearchBodyProps) {
  const { pages, isSearching } = search;
  const { items, error, isFirstLoad, tryAgain } = pages;
  // Spaces alone count as nothing typed.
  const isTyping = search.query.trim() !== "";
  // Of these the latest are offered by the panel, until the user looks for something.
  const isOffered = !isTyping && (source === "chats" || source === "finds");
  // What an earlier text has found would pass for the latest there.
  const isWaiting = isFirstLoad || (isOffered && search.foundBy !== "");

  // Announced only when the search has settled without an error. Until then the text is empty and
  // the second argument is false.
  const isFound = isTyping && !isSearching && !error;
  useArrivalAnnounced(
    isFound ? foundWords(items.length, SEARCH_COPY[source].missTitle, pages.hasMore) : "",
    isFound && search.foundBy,
  );

  // With "tea" typed in chats and then deleted, `foundBy` is still "tea", so the wheel stays until
  // the items for the empty text have come.
  if (isWaiting) return <DsLoadingWheel onGlow label="Searching" style={styles.wheel} />;
  // For sources other than chats and finds, items are listed here even when nothing is typed.
  if (items.length > 0 && !isOffered) {
    return (
      <SearchResults
        // What another text has found is read from its top.
        key={search.foundBy}
        pages={pages}
        isSearching={isSearching}
        isSorted={isSorted}
        onSelect={onSelect}
      />
    );
  }
  // Reached with no items, or with the latest chats or finds. A failed search shows its error
  // above the panel and not the miss note, since nothing is known about matches then.
  return (
    <KeyboardScrollView contentContainerStyle={styles.content}>
      <ErrorNote error={error} onTryAgain={tryAgain} />
      {isTyping && !error ? (
        <MissNote source={source} />
      ) : (
        <SearchIdlePanel
          people={items.flatMap((hit) =>
            hit.kind === "chats" && isSuggestPerson(hit.thread) ? [hit] : [],
          )}
          saved={items}
          onPickRecent={onPickRecent}
          onSelect={onSelect}
        />
      )}
    </KeyboardScrollView>
  );
}

/**
 * The title is the same text that `foundWords` is given for the announcement, so both come from
 * `SEARCH_COPY`.
 */
function MissNote({ source }: { source: SearchSource }) {
  const { missTitle, miss } = SEARCH_COPY[source];
  return (
    <View accessibilityRole="summary" style={styles.miss}>
      <Text role="heading" style={glowText.title}>
        {missTitle}
      </Text>
      <Text style={styles.missText}>{miss}</Text>
    </View>
  );
}

const styles = StyleSheet.create({
  wheel: { flex: 1 },
  content: { gap: 20, paddingHorizontal: 20, paddingTop: 8, paddingBottom: 24 },
  miss: { ...glowLook.card, alignItems: "center", gap: 8, marginTop: 24 },
  missText: { ...glowText.lede, textAlign: "center" },
});
