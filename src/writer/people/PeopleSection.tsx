import { useState } from "react";
import { StyleSheet, View } from "react-native";
import type { ContactThread } from "../../services/writing/threads-client";
import { DsLoadingWheel } from "../../ui/DsLoadingWheel";
import { glowText } from "../../ui/glow/glow-look";
import { Text } from "../../ui/text";
import type { CapturedChats } from "./captured-chats";
import { PersonCard } from "./PersonCard";
import type { Person } from "./people";
import { SectionHeading, SectionNote, SectionPill } from "./section-parts";

interface PeopleSectionProps extends PeopleProps {
  onManage?: () => void;
}

export function PeopleSection({ onManage, ...props }: PeopleSectionProps) {
  const { error, tryAgain } = props.chats;
  return (
    <View style={styles.section}>
      <SectionHeading title="People">
        <SectionPill chevron label="Manage personas" spoken="Manage personas" onPress={onManage} />
      </SectionHeading>
      <People {...props} />
      {error !== "" && (
        <SectionNote title={error}>
          <SectionPill label="Try again" spoken="Try loading messages again" onPress={tryAgain} />
        </SectionNote>
      )}
    </View>
  );
}

interface PeopleProps {
  chats: CapturedChats;
  people: Person[];
  /** Whether these are the people of a search. */
  isSearching: boolean;
  onClearSearch: () => void;
  onOpenContact: (thread: ContactThread) => void;
}

/** As many as stand side by side. */
const FIRST_ROW = 2;

function People({ chats, people, isSearching, onClearSearch, onOpenContact }: PeopleProps) {
  const [showsAll, setShowsAll] = useState(false);
  const shown = showsAll || isSearching ? people : people.slice(0, FIRST_ROW);

  if (chats.isFirstLoad) return <DsLoadingWheel label="Loading messages" />;
  if (shown.length === 0) {
    return isSearching ? <NobodyFound onClear={onClearSearch} /> : <NobodyYet />;
  }
  return (
    <>
      <View style={styles.grid}>
        {shown.map((person) => (
          <PersonCard key={person.thread.id} person={person} onOpen={onOpenContact} />
        ))}
      </View>
      <View style={styles.more}>
        {shown.length < people.length && (
          <SectionPill
            chevron
            label="View all"
            spoken="View all people"
            onPress={() => setShowsAll(true)}
          />
        )}
        {showsAll && !isSearching && chats.hasMore && (
          <SectionPill
            label={chats.isLoadingMore ? "Loading" : "Load more"}
            spoken="Load more people"
            onPress={chats.loadMore}
          />
        )}
      </View>
    </>
  );
}

const NobodyFound = ({ onClear }: { onClear: () => void }) => (
  <SectionNote title="Nobody in that search">
    <SectionPill label="Clear" spoken="Clear search" onPress={onClear} />
  </SectionNote>
);

const NobodyYet = () => (
  <SectionNote title="Drop a reply anywhere.">
    <Text style={glowText.lede}>
      Tap Suggest on the keyboard. People you write with show up here.
    </Text>
  </SectionNote>
);

const styles = StyleSheet.create({
  section: { gap: 12 },
  grid: { flexDirection: "row", flexWrap: "wrap", gap: 12 },
  more: { alignItems: "center" },
});
