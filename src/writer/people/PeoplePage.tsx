/*
 * Shows the captured chats as a paged list of people in two columns, with the writing sections
 * above it unless `peopleOnly` is set. `useCapturedChats` loads the threads, and `usePeopleList`
 * makes of them the pages, the query and a way to show all. The writing sections get the loaded
 * threads directly, while the cards and the announcement follow `pages`.
 */
import { useEffect } from "react";
import { StyleSheet, View } from "react-native";
import { loadWebFonts } from "../../platform/drawing/web-fonts";
import type { Session } from "../../services/http/session";
import type { ContactThread } from "../../services/writing/threads-client";
import { GlowButton } from "../../ui/glow/GlowButton";
import { HomeGlowFill } from "../../ui/glow/HomeGlowFill";
import { PagedScroll } from "../../ui/glow/PagedScroll";
import { icons } from "../../ui/icons";
import { useFoundAnnounced } from "../../ui/use-announced";
import type { WriterFace } from "../writer-face";
import { ContactCard } from "./ContactCard";
import { ContactSearchBar } from "./ContactSearchBar";
import { useCapturedChats } from "./captured-chats";
import { NOBODY_FOUND, NobodyNote } from "./NobodyNote";
import { PeopleHeader } from "./PeopleHeader";
import { SectionHeading } from "./SectionHeading";
import { usePeopleList } from "./use-people-list";
import { WritingSections } from "./WritingSections";

export interface PeoplePageProps extends Session {
  onOpenContact: (thread: ContactThread) => void;
  onOpenOperation: (face: WriterFace, draft?: string) => void;
  /** Opens the search of all chats; without it the page looks among its own people. */
  onOpenSearch?: () => void;
  onBack?: () => void;
  /**
   * Without it the "Manage personas" button calls `onOpenSearch`.
   */
  onManagePersonas?: () => void;
  /** Shows the people alone, as the page "Suggest". */
  peopleOnly?: boolean;
}

/**
 * The search field sits inside the writing sections, so `peopleOnly` takes it away along with
 * them, and search is then reached only through `onOpenSearch`.
 */
export function PeoplePage({ peopleOnly = false, onOpenSearch, ...props }: PeoplePageProps) {
  const { onOpenContact, onOpenOperation, onManagePersonas = onOpenSearch } = props;
  const chats = useCapturedChats(props);
  // `showAll` is both flag and handler: the "View all" button is drawn only while there is a
  // function to call.
  const { query, setQuery, isSearching, showAll, pages } = usePeopleList(chats);
  // After a failed load an empty string goes in place of the "nobody" words, so a list that is
  // empty because of an error isn't announced as a search without a match.
  useFoundAnnounced(query, pages.items.length, pages.errorBelow(pages.items) ? "" : NOBODY_FOUND);
  // The empty dependency list asks for the fonts on mount and not on each render. What
  // `loadWebFonts` returns goes to React as the effect's cleanup.
  useEffect(() => loadWebFonts("kiru-recent-type", ["Instrument Serif", "Plus Jakarta Sans"]), []);

  // One way to clear is offered at a time. If a search for "zz" finds nobody once the first load
  // is over, `canClear` is false and the note in the list has the Clear button; with a match, or
  // during the first load, the field keeps its own.
  return (
    <View style={styles.page}>
      <HomeGlowFill />
      <PeopleHeader
        title={peopleOnly ? "Suggest" : "Content writer"}
        onBack={props.onBack}
        onOpenSearch={onOpenSearch}
      />
      <PagedScroll
        pages={pages}
        columns={2}
        loadingLabel="Loading messages"
        loadMoreLabel="Load more people"
        tryAgainLabel="Try loading messages again"
        empty={<NobodyNote onClearSearch={isSearching ? () => setQuery("") : null} />}
        header={
          <>
            {!peopleOnly && (
              <WritingSections
                deviceKey={props.deviceKey}
                threads={chats.items}
                isLoading={chats.isFirstLoad}
                onOpenContact={onOpenContact}
                onOpenOperation={onOpenOperation}
              >
                {!onOpenSearch && (
                  <ContactSearchBar
                    query={query}
                    onChangeQuery={setQuery}
                    canClear={!isSearching || pages.items.length > 0 || chats.isFirstLoad}
                  />
                )}
              </WritingSections>
            )}
            <SectionHeading title="People">
              <GlowButton
                label="Manage personas"
                iconAfter={icons.chevron}
                onPress={onManagePersonas}
              />
            </SectionHeading>
          </>
        }
        footer={
          showAll && (
            <GlowButton
              label="View all"
              aria-label="View all people"
              iconAfter={icons.chevron}
              onPress={showAll}
              style={styles.showAll}
            />
          )
        }
        contentContainerStyle={styles.content}
      >
        {(person) => <ContactCard person={person} onOpen={onOpenContact} />}
      </PagedScroll>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { paddingHorizontal: 16, paddingTop: 4 },
  showAll: { alignSelf: "center" },
});
