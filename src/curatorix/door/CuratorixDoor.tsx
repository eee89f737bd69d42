/*
 * Puts the analyzer, the writer and the user's collections on one scrolling page, each with its
 * way in. Collections and their error come from the parent, while the analyses are loaded here
 * through useAnalyses and the writer section loads its own data. A pull has to reach all three:
 * the parent and the analyses are called directly, and the writer section is told by a changed
 * reloadToken. Optional callbacks decide which parts are there, and friend shares change the order
 * at the top.
 */
import { useState } from "react";
import { StyleSheet, View } from "react-native";
import { useAnalyses } from "../../analyzer/use-analyses";
import { RecentShareReelRail } from "../../services/find-media/RecentShareReelRail";
import type { Session } from "../../services/http/session";
import type { ContactThread } from "../../services/writing/threads-client";
import { ActionTile } from "../../ui/action-tile/ActionTile";
import type { ActionTileItem } from "../../ui/action-tile/item";
import { DsRefreshableScroll } from "../../ui/ds/DsRefreshableScroll";
import { GlowFrame } from "../../ui/glow/GlowFrame";
import { PageNote } from "../../ui/glow/PageNote";
import { TutorialGuide } from "../../ui/tutorials/TutorialGuide";
import { ContentWriterDoorSection } from "../../writer/people/ContentWriterDoorSection";
import type { WriterFace } from "../../writer/writer-face";
import { FriendShareInbox, FriendSharesHeading } from "../hub/FriendShareInbox";
import type { FriendSharesProps } from "../hub/friend-shares-props";
import type { ShelfCard } from "../library/shelf-cards";
import { contentActivityStory } from "../look/activity-stories";
import { CuratorixHeader } from "../look/CuratorixHeader";
import { analysisCard, collectionCard } from "./recent-cards";

export interface CuratorixDoorProps extends Session, FriendSharesProps {
  collections: readonly ShelfCard[];
  /** They are on their way for the first time. */
  busy?: boolean;
  /** What couldn't be loaded or done; "" for nothing. */
  error?: string;
  /** Loads everything anew; the pull ends with it. */
  onPullRefresh: () => Promise<unknown>;
  onBack: () => void;
  /**
   * Without it the analyzer's tile is left out, both inside the tutorial guide and below it.
   */
  onOpenAnalyzer?: () => void;
  onOpenAnalysis: (analysisId: string) => void;
  /**
   * Without it the writer section isn't mounted, and the two callbacks that follow have no use.
   */
  onOpenContentWriter?: () => void;
  onOpenWriterOperation?: (face: WriterFace) => void;
  onOpenWriterContact?: (thread: ContactThread) => void;
  /**
   * Required, unlike the analyzer's and the writer's: the collections tile is drawn in every case.
   */
  onOpenCollections: () => void;
  /**
   * Gets the card's category, which is the shelf's name and serves as its id.
   */
  onOpenCollection: (shelf: string) => void;
}

const ANALYZER: ActionTileItem = {
  id: "reel",
  label: "Content Analyzer",
  icon: "image",
  lede: "Clips, captions, and posting tips",
  well: "coral",
  tag: "New",
  tagTone: "coral",
  cta: "Create",
};

const COLLECTIONS: ActionTileItem = {
  id: "collections",
  label: "Collections",
  icon: "curatorix",
  lede: "Shelves of what you kept",
  cta: "Open",
};

/**
 * Limits the cards of each rail, not what is loaded: of 12 analyses the first 8 are shown, in the
 * order they came in.
 */
const MOST_CARDS = 8;

/** The way to everything about content: the analyzer, the writer and the user's collections. */
export function CuratorixDoor(props: CuratorixDoorProps) {
  const { apiBaseUrl, deviceKey, collections, busy, error = "", onPullRefresh } = props;
  const { friendShares = [], onOpenAnalyzer } = props;
  const session = { apiBaseUrl, deviceKey };
  // Both halves of the session must be there before anything is asked for. With either one empty
  // the rail reads "Nothing analyzed yet." instead of waiting for a load that doesn't begin.
  const analyses = useAnalyses(session, { enabled: apiBaseUrl !== "" && deviceKey !== "" });
  // The number itself means nothing; the writer section loads again because it differs from the
  // last one.
  const [reloadToken, setReloadToken] = useState(0);
  // The token changes at once, so the writer section starts along with the other two loads. The
  // returned promise covers just those two: it ends when both have, or with the first that
  // rejects. The note's "Try again" uses this function too, but only while there are no
  // collections to show.
  const refresh = () => {
    setReloadToken(reloadToken + 1);
    return Promise.all([onPullRefresh(), analyses.reload()]);
  };
  // Decides what the tutorial guide wraps. With shares it is their heading, and the analyzer moves
  // below the inbox; without shares it is the analyzer itself. The two conditions exclude each
  // other, so the tile isn't drawn twice.
  const hasShares = friendShares.length > 0;
  const analyzer = onOpenAnalyzer && (
    <ActionTile item={ANALYZER} clay={false} onGlow onPress={onOpenAnalyzer} />
  );

  // The empty label of the analyses goes by order: loading first, then a failure, then the plain
  // statement that there are none. The collections get no label while busy or after an error,
  // since an empty list doesn't show then that the user has none.
  return (
    <GlowFrame
      header={
        <CuratorixHeader
          title="Content"
          word="kept"
          line="Analyzer, writer, and shelves"
          onBack={props.onBack}
        />
      }
      onBack={props.onBack}
    >
      <DsRefreshableScroll onRefresh={refresh} contentContainerStyle={styles.page}>
        <View style={styles.first}>
          <TutorialGuide story={contentActivityStory} bannerPlaying loop>
            {hasShares ? <FriendSharesHeading /> : analyzer}
          </TutorialGuide>
          <FriendShareInbox headless {...props} />
        </View>
        {hasShares && analyzer}
        <RecentShareReelRail
          title="Recent analyses"
          items={analyses.items
            .slice(0, MOST_CARDS)
            .map((item) => analysisCard(item, () => props.onOpenAnalysis(item.id)))}
          emptyLabel={
            (analyses.isFirstLoad && "Loading analyses") ||
            (analyses.error && "Could not load analyses") ||
            "Nothing analyzed yet."
          }
        />
        {props.onOpenContentWriter && (
          <ContentWriterDoorSection
            {...session}
            reloadToken={reloadToken}
            onOpenWriter={props.onOpenContentWriter}
            onOpenOperation={props.onOpenWriterOperation}
            onOpenContact={props.onOpenWriterContact}
          />
        )}
        <ActionTile item={COLLECTIONS} clay={false} onGlow onPress={props.onOpenCollections} />
        <RecentShareReelRail
          title="Recent collections"
          items={collections
            .slice(0, MOST_CARDS)
            .map((card) => collectionCard(card, () => props.onOpenCollection(card.category)))}
          emptyLabel={busy || error ? undefined : "No collections yet."}
        />
      </DsRefreshableScroll>
      <PageNote error={error} onTryAgain={collections.length === 0 ? refresh : undefined} />
    </GlowFrame>
  );
}

const styles = StyleSheet.create({
  first: { gap: 10 },
  page: { gap: 24, paddingHorizontal: 20, paddingTop: 8, paddingBottom: 32 },
});
