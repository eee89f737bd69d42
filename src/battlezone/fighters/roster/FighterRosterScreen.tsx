import { useMemo, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useSteady } from "../../../platform/steady";
import { EmptyNote } from "../../../ui/glow/EmptyNote";
import { PagedScroll } from "../../../ui/glow/PagedScroll";
import { useFoundAnnounced } from "../../../ui/use-announced";
import { useSettled } from "../../../ui/use-settled";
import { isFoundBy } from "../../../words/is-found-by";
import type { Fighter } from "../../core/clients/fighters-client";
import { StatusNote } from "../../core/look/StatusNote";
import { ZonePress } from "../../core/look/ZonePress";
import { placeLine } from "../../core/place-line";
import { ZoneGuide } from "../../core/tutorials/ZoneGuide";
import { FighterVerifyQueue } from "../request/FighterVerifyQueue";
import { OwnRequest } from "../request/OwnRequest";
import type { FighterLists } from "../use-fighters";
import { FighterCard, useRosterColumns } from "./FighterCard";
import { FighterGhosts } from "./FighterGhosts";
import { RosterBar } from "./RosterBar";

interface FighterRosterScreenProps {
  lists: FighterLists;
  /** What runs; "" for nothing. */
  busy: string;
  /** Of what was done last. */
  error: string;
  onOpen: (fighter: Fighter) => void;
  onFollow: (fighter: Fighter) => void;
  /** Missing where nobody can be challenged. */
  onChallenge?: (fighter: Fighter) => void;
  onAsk: () => void;
  /** Others show from now on. */
  onSearch: () => void;
  /** Null for everybody but the staff. */
  onVerify: ((requestId: string, fightType: string) => void) | null;
}

/** Everybody who can be challenged. */
export function FighterRosterScreen(props: FighterRosterScreenProps) {
  const { lists, busy, error, onAsk, onVerify } = props;
  const { own, isFighter, fighters, waiting } = lists;
  const [search, setSearch] = useState<string | null>(null);
  const columns = useRosterColumns();
  const typed = search?.trim() ?? "";
  const settled = useSettled(typed, TYPING_MS);
  const applied = typed && settled;
  /** Whether the guide is folded: then it stands beside the search, else it scrolls away. */
  const [isFolded, setFolded] = useState(false);
  const others = useMemo(() => fighters.filter(({ is_you }) => !is_you), [fighters]);
  const found = useMemo(
    () =>
      others
        .filter((fighter) => isFoundBy(applied, fighter.name, placeLine(fighter)))
        .map((fighter) => ({ id: fighter.user_id, fighter })),
    [others, applied],
  );
  useFoundAnnounced(typed, found.length, lists.errorBelow(found) ? "" : NO_MATCHES);
  const acts = useSteady({
    onOpen: props.onOpen,
    onFollow: props.onFollow,
    onChallenge: (fighter: Fighter) => props.onChallenge?.(fighter),
  });

  if (!lists.isComplete) {
    const failure = lists.errorBelow([]);
    if (lists.isLoading || !failure) return <FighterGhosts />;
    return (
      <View style={styles.failure}>
        <StatusNote mark="failed" tone="failed" title="Fighters did not load" text={failure}>
          <ZonePress isFilled label="Try again" onPress={lists.reload} />
        </StatusNote>
      </View>
    );
  }
  const bar = others.length > 0 && (
    <RosterBar
      {...{ search, isFighter, onAsk }}
      canChallenge={isFighter && props.onChallenge !== undefined}
      onSearch={(typed) => {
        props.onSearch();
        setSearch(typed);
      }}
    />
  );
  return (
    <>
      <View style={styles.bar}>
        {isFolded ? <ZoneGuide isAway={search !== null}>{bar}</ZoneGuide> : bar}
      </View>
      <PagedScroll
        // What is found begins at the top.
        key={applied}
        pages={{ ...lists, items: found, isFirstLoad: false }}
        complaint={error}
        columns={columns}
        lowersKeyboard
        header={
          <>
            {!isFolded && <ZoneGuide isAway={search !== null} onFold={setFolded} />}
            {/* Who searches wants to see what is found, not what stands above it. */}
            {typed === "" && !isFighter && <OwnRequest request={own} onAsk={onAsk} />}
            {typed === "" && waiting && onVerify && (
              <FighterVerifyQueue isKnown={lists.areClaimsKnown} {...{ waiting, busy, onVerify }} />
            )}
          </>
        }
        empty={
          others.length > 0 ? (
            <EmptyNote title={NO_MATCHES} />
          ) : (
            <StatusNote
              mark="quiet"
              title="No fighters yet"
              text={
                isFighter && !waiting
                  ? "A fighter shows up after staff verifies a lift."
                  : "A fighter shows up as soon as they apply."
              }
            />
          )
        }
      >
        {({ fighter }) => (
          <FighterCard
            fighter={fighter}
            isFighter={isFighter}
            busy={busy}
            {...acts}
            onChallenge={props.onChallenge && acts.onChallenge}
          />
        )}
      </PagedScroll>
    </>
  );
}

const TYPING_MS = 300;
const NO_MATCHES = "No fighter matches. Try another name.";

const styles = StyleSheet.create({
  failure: { padding: 20 },
  bar: { marginHorizontal: 20, marginBottom: 4 },
});
