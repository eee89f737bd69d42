import { type ReactNode, useMemo, useState } from "react";
import { StyleSheet, View } from "react-native";
import type { FriendPerson } from "../../services/friends/friends-client";
import type { Session } from "../../services/http/session";
import { CountedHeading } from "../../ui/glow/CountedHeading";
import { EmptyNote } from "../../ui/glow/EmptyNote";
import { GlowButton } from "../../ui/glow/GlowButton";
import { GlowPage } from "../../ui/glow/GlowPage";
import { PagedScroll } from "../../ui/glow/PagedScroll";
import { PageNote } from "../../ui/glow/PageNote";
import { KeptPage } from "../../ui/KeptPage";
import { FriendCard } from "./FriendCard";
import { FriendRow } from "./FriendRow";
import { type FriendsTab, HEADS } from "./heads";
import { ListHead } from "./ListHead";
import { peopleLines, requestLines } from "./people-lines";
import { nextNote } from "./request-notes";
import { SearchFields } from "./SearchFields";
import { useFriendActions } from "./use-friend-actions";
import { useFriendLists } from "./use-friend-lists";
import { NO_MATCHES, usePeopleSearch } from "./use-people-search";

export interface FriendsScreenProps extends Session {
  startTab?: FriendsTab;
  /** Whose profile opens at once. */
  startUserId?: string;
  onBack: () => void;
}

/** The user's friends, and all who might become one. */
export function FriendsScreen(props: FriendsScreenProps) {
  const { apiBaseUrl, deviceKey, startTab, startUserId } = props;
  const start = [apiBaseUrl, deviceKey, startTab, startUserId];
  // What a link names while the screen is open shows as if it had just been opened with it.
  return <Friends key={JSON.stringify(start)} {...props} />;
}

function Friends({
  startTab = "friends",
  startUserId = "",
  onBack,
  ...session
}: FriendsScreenProps) {
  const [tab, setTab] = useState(startTab);
  const [query, setQuery] = useState("");
  const search = usePeopleSearch(session, query);
  const actions = useFriendActions(session, startUserId, () => lists.renew());
  const { profile } = actions;
  const lists = useFriendLists(session, profile === null);
  const { deviceKey } = session;

  const chooseTab = (id: FriendsTab) => {
    actions.turn();
    setTab(id);
  };
  const find = (typed: string) => {
    // Nothing opens over who types.
    actions.turn();
    setQuery(typed);
  };
  const leave = () => {
    nextNote(deviceKey).forget();
    onBack();
  };
  const reload = () => {
    actions.complain("");
    return Promise.all([
      actions.cardError && actions.tryCardAgain(),
      tab === "search" && search.searchAgain(),
      lists.reload(),
    ]);
  };

  const { friends, requests } = lists;
  const lines = useMemo(() => {
    if (tab === "requests") return requestLines(requests);
    return peopleLines(tab === "search" ? search.people : friends);
  }, [tab, friends, requests, search.people]);

  const rowOf = (person: FriendPerson) => ({
    deviceKey,
    person,
    isBusy: actions.saving.includes(person.user_id),
    onAct: actions.act,
  });

  // With it nobody can say that there is none.
  const failedLists = lists.errorBelow(tab);
  const opening = lists.isFirstLoad ? <EmptyNote title="Opening…" /> : null;
  const empty: Record<FriendsTab, ReactNode> = {
    friends: friends ? !failedLists && <NoFriends onSearch={() => chooseTab("search")} /> : opening,
    search: search.isMiss && <EmptyNote title={NO_MATCHES} />,
    requests: opening,
  };

  // It comes first: with the people gone, what failed about one of them is over.
  const failedSearch = tab === "search" ? search.error : "";

  const { title, signature } = HEADS[profile ? "profile" : tab];
  return (
    <GlowPage
      title={title}
      signature={signature}
      backLabel={profile ? "Back to list" : undefined}
      onBack={profile ? actions.close : leave}
    >
      <View style={styles.pages}>
        <KeptPage isHidden={profile !== null} style={styles.page}>
          <PagedScroll
            pages={{
              items: lines,
              errorBelow: () => "",
              isFirstLoad: tab === "search" && search.isSearching,
              reload,
            }}
            header={
              <ListHead tab={tab} onChoose={chooseTab} incoming={requests?.incoming_count ?? 0}>
                {tab === "search" && (
                  <SearchFields query={query} onQuery={find} deviceKey={deviceKey} />
                )}
              </ListHead>
            }
            lowersKeyboard
            loadingLabel="Searching"
            empty={empty[tab]}
          >
            {(line) =>
              line.title === undefined ? (
                <FriendRow {...rowOf(line.person)} onOpen={actions.open} />
              ) : (
                <View style={styles.group}>
                  <CountedHeading title={line.title} count={line.count} />
                  {line.none && !failedLists && <EmptyNote title={line.none} />}
                </View>
              )
            }
          </PagedScroll>
          <PageNote
            error={failedSearch || actions.error || actions.cardError || failedLists}
            // What wasn't done is tried again in its row: loading anew would only take these words away.
            onTryAgain={actions.error && !failedSearch ? undefined : reload}
            tryAgainText="Retry"
          />
        </KeptPage>
        {profile && (
          <View style={styles.page}>
            <FriendCard {...rowOf(profile)} />
            <PageNote error={actions.about(profile.user_id).error || actions.cardError} />
          </View>
        )}
      </View>
    </GlowPage>
  );
}

const NoFriends = ({ onSearch }: { onSearch: () => void }) => (
  <EmptyNote title="No friends yet" text="Search by username to send a request.">
    <GlowButton tone="bright" label="Find someone" onPress={onSearch} />
  </EmptyNote>
);

const styles = StyleSheet.create({
  pages: { flex: 1 },
  page: StyleSheet.absoluteFill,
  group: { gap: 12, paddingTop: 8 },
});
