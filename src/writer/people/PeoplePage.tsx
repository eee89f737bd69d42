import { useEffect, useMemo, useState } from "react";
import { StyleSheet, View } from "react-native";
import { loadWebFonts } from "../../platform/drawing/web-fonts";
import type { Session } from "../../services/http/session";
import type { ContactThread } from "../../services/writing/threads-client";
import { DsRefreshableScroll } from "../../ui/DsRefreshableScroll";
import { HomeGlowFill } from "../../ui/glow/HomeGlowFill";
import type { WriterFace } from "../writer-face";
import { ContactSearchBar } from "./ContactSearchBar";
import { useCapturedChats } from "./captured-chats";
import { PeopleHeader } from "./PeopleHeader";
import { PeopleSection } from "./PeopleSection";
import { findPeople, peopleOf } from "./people";
import { WritingSections } from "./WritingSections";

export interface PeoplePageProps extends Session {
  onOpenContact: (thread: ContactThread) => void;
  onOpenOperation: (face: WriterFace, draft?: string) => void;
  /** Opens the search of all chats; without it the page looks among its own people. */
  onOpenSearch?: () => void;
  onBack?: () => void;
  onManagePersonas?: () => void;
  /** Shows the people alone, as the page "Suggest". */
  peopleOnly?: boolean;
}

export function PeoplePage({ peopleOnly = false, onOpenSearch, ...props }: PeoplePageProps) {
  const { onOpenContact, onOpenOperation, onManagePersonas = onOpenSearch } = props;
  const chats = useCapturedChats(props);
  const people = useMemo(() => peopleOf(chats.items), [chats.items]);
  const [query, setQuery] = useState("");
  const found = findPeople(people, query);
  const isSearching = query.trim() !== "";
  useEffect(() => loadWebFonts("kiru-recent-type", ["Instrument Serif", "Plus Jakarta Sans"]), []);

  return (
    <View style={styles.page}>
      <HomeGlowFill />
      <PeopleHeader
        title={peopleOnly ? "Suggest" : "Content writer"}
        onBack={props.onBack}
        onOpenSearch={onOpenSearch}
      />
      <DsRefreshableScroll
        // With nothing to see yet, the wheel is enough.
        refreshing={chats.isFirstLoad ? false : undefined}
        onRefresh={chats.reload}
        contentContainerStyle={styles.content}
      >
        {!peopleOnly && (
          <WritingSections
            threads={chats.items}
            isLoading={chats.isFirstLoad}
            onOpenContact={onOpenContact}
            onOpenOperation={onOpenOperation}
          >
            {!onOpenSearch && (
              <ContactSearchBar
                query={query}
                onChangeQuery={setQuery}
                canClear={!isSearching || found.length > 0 || chats.isFirstLoad}
              />
            )}
          </WritingSections>
        )}
        <PeopleSection
          chats={chats}
          people={found}
          isSearching={isSearching}
          onClearSearch={() => setQuery("")}
          onOpenContact={onOpenContact}
          onManage={onManagePersonas}
        />
      </DsRefreshableScroll>
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  content: { gap: 24, paddingHorizontal: 16, paddingTop: 4, paddingBottom: 24 },
});
