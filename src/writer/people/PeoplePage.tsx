import { useEffect, useMemo, useState } from "react";
import { StyleSheet, View } from "react-native";
import { loadWebFonts } from "../../platform/drawing/web-fonts";
import type { ContactThread } from "../../services/writing/threads-client";
import { DsRefreshableScroll } from "../../ui/DsRefreshableScroll";
import { HomeGlowFill } from "../../ui/glow/HomeGlowFill";
import type { WriterFace } from "../writer-face";
import { ContactSearchBar } from "./ContactSearchBar";
import { PeopleHeader } from "./PeopleHeader";
import { PeopleSection } from "./PeopleSection";
import { findPeople, peopleOf } from "./people";
import { useCapturedChats } from "./use-captured-chats";
import { WritingSections } from "./WritingSections";

export interface PeoplePageProps {
  apiBaseUrl: string;
  deviceKey: string;
  onOpenContact: (thread: ContactThread) => void;
  onOpenOperation: (face: WriterFace, draft?: string) => void;
  /** Opens the search of all chats; without it the page looks among its own people. */
  onOpenSearch?: () => void;
  onBack?: () => void;
  onManagePersonas?: () => void;
  /** The chat that was changed last on another screen. */
  threadRevision?: ContactThread | null;
  /** Shows the people alone, as the page "Suggest". */
  peopleOnly?: boolean;
}

export function PeoplePage({ peopleOnly = false, onOpenSearch, ...props }: PeoplePageProps) {
  const { onOpenContact, onOpenOperation, onManagePersonas = onOpenSearch } = props;
  const chats = useCapturedChats(props.apiBaseUrl, props.deviceKey, props.threadRevision);
  const people = useMemo(() => peopleOf(chats.threads), [chats.threads]);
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
        refreshing={chats.isRefreshing}
        onRefresh={chats.refresh}
        contentContainerStyle={styles.content}
      >
        {!peopleOnly && (
          <WritingSections
            threads={chats.threads}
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
