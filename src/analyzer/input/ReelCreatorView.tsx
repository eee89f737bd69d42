/*
 * Lays out the start page of the analyzer: a block for composing a request, the latest analyses,
 * then the error and the progress of a job. The data comes in as props, and the actions go out
 * through callbacks. The whole props object is spread into LinkCapsule and Recent, while NotesFold
 * gets the notes and whether the page is busy. An upload or a job dims the composer, and a new
 * error scrolls the page down to its note.
 */
import { useEffect, useEffectEvent, useRef } from "react";
import { type ScrollView, StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { SteadyView } from "../../platform/drawing/steady-view";
import type { Session } from "../../services/http/session";
import { DsLoadingWheel } from "../../ui/ds/DsLoadingWheel";
import { EmptyNote } from "../../ui/glow/EmptyNote";
import { ErrorNote } from "../../ui/glow/ErrorNote";
import { GlowButton } from "../../ui/glow/GlowButton";
import { GlowPage } from "../../ui/glow/GlowPage";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { Lede } from "../../ui/glow/Lede";
import type { Pages } from "../../ui/glow/pages";
import { icons } from "../../ui/icons";
import { KeyboardScrollView } from "../../ui/keyboard/KeyboardScrollView";
import { NewsText } from "../../ui/NewsText";
import { Rows } from "../../ui/Rows";
import { Text } from "../../ui/text";
import type { CreatorPackItem } from "../analyses-client";
import { PercentBar } from "../PercentBar";
import { ProgressBlock } from "../ProgressBlock";
import { LinkCapsule, type LinkCapsuleProps } from "./LinkCapsule";
import { NotesFold } from "./NotesFold";
import { RecentCell } from "./RecentCell";

/**
 * What the page uses beyond the fields below, such as link, media, uploadPercent and progress,
 * comes from the two types it extends.
 */
export interface ReelCreatorViewProps extends Session, LinkCapsuleProps {
  notes: { text: string; onChange: (text: string) => void };
  /**
   * "" stands for no error.
   */
  error: string;
  /** An analysis over this page shows it as well. */
  isErrorSeen?: boolean;
  /**
   * May hold more than this page shows; Recent cuts it down.
   */
  recent: Pages<CreatorPackItem>;
  /** The analysis that is open. */
  openId: string;
  onOpenRecent: (packId: string) => void;
  onOpenRecents: () => void;
  onBack: () => void;
}

const LEDE =
  "Paste a reel link or upload a clip — one is enough. We break down cadence, write captions, and suggest when to post.";

/** What to analyze, and what has been analyzed lately. */
export function ReelCreatorView(props: ReelCreatorViewProps) {
  const { link, media, notes, uploadPercent, progress, error, onOpenRecents, onBack } = props;
  const { bottom } = useSafeAreaInsets();
  // Null means that nothing is under way, while 0 is an upload that has just begun. A plain truth
  // test would take 0 for idle and leave the notes open to changes.
  const isBusy = uploadPercent !== null || progress !== null;
  // An upload counts as a file even when picked is null. Either one hides the button that saves
  // the link.
  const hasMedia = media.picked !== null || uploadPercent !== null;

  const page = useRef<ScrollView>(null);
  // It stands at the foot of the page: whoever has just pressed a button up here wouldn't see it.
  const showError = useEffectEvent(() => {
    // An effect event reads the props of the latest render without making them a dependency of the
    // effect, so isErrorSeen is up to date but can't set off a scroll by itself.
    if (!props.isErrorSeen) page.current?.scrollToEnd();
  });
  // Runs when the text of the error changes. If isErrorSeen falls away while "Too dark to read."
  // stays, nothing scrolls late. The same text twice running scrolls once, unless error was "" in
  // between. Effects run after the commit, so the note is on the page by then.
  useEffect(() => {
    if (error) showError();
  }, [error]);

  return (
    <GlowPage
      title="Content Analyzer"
      trailing={
        <GlowButton
          label="Recent"
          aria-label="Recent analyses"
          icon={icons.clock}
          pressScale={0.96}
          onPress={onOpenRecents}
        />
      }
      backPressScale={0.9}
      onBack={onBack}
    >
      <KeyboardScrollView
        ref={page}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={[styles.page, { paddingBottom: 32 + bottom }]}
      >
        <Lede text={LEDE} />
        <SteadyView style={[styles.compose, isBusy && styles.resting]}>
          <LinkCapsule {...props} />
          {uploadPercent !== null && <PercentBar label="Upload" percent={uploadPercent} />}
          <NotesFold {...notes} isBusy={isBusy} />
          {link.isUsable && !hasMedia && (
            <GlowButton
              label={link.isSaving ? "Saving…" : "Save to Curatorix"}
              aria-label="Save to Curatorix"
              aria-busy={link.isSaving}
              disabled={link.isSaving}
              icon={icons.bookmark}
              pressScale={0.98}
              onPress={link.onSave}
              style={styles.save}
            />
          )}
          {link.savedNotice !== "" && (
            <View style={glowLook.tag}>
              <NewsText role="status" style={glowText.caption}>
                {link.savedNotice}
              </NewsText>
            </View>
          )}
        </SteadyView>
        <Recent {...props} />
        <ErrorNote error={error} />
        {progress && <ProgressBlock progress={progress} />}
      </KeyboardScrollView>
    </GlowPage>
  );
}

const MOST_SHOWN = 4;

/**
 * Shows the first few analyses with a way to the full list. The states exclude each other where it
 * matters: the empty note waits until the first load is over and there is no error, so a failed
 * load isn't told as "Nothing analyzed yet." As soon as one cell is shown, the error stays hidden.
 * Trying again uses tryAgain if the pages have one, else reload.
 */
function Recent(props: ReelCreatorViewProps) {
  const { recent, openId, onOpenRecent, onOpenRecents, apiBaseUrl, deviceKey } = props;
  const shown = recent.items.slice(0, MOST_SHOWN);
  // Asked with the cut list, not with all items, so the answer is about what stands on this page.
  const error = recent.errorBelow(shown);
  return (
    <View style={styles.recent}>
      <View style={styles.head}>
        <Text role="heading" style={[glowText.title, glowLook.tag, styles.title]}>
          Recent
        </Text>
        <GlowButton
          label="View all"
          aria-label="View all recent analyses"
          pressScale={0.96}
          onPress={onOpenRecents}
        />
      </View>
      {recent.isFirstLoad && <DsLoadingWheel onGlow label="Loading analyses" />}
      {shown.length === 0 && !recent.isFirstLoad && !error && (
        <EmptyNote title="Nothing analyzed yet." />
      )}
      {shown.length === 0 && (
        <ErrorNote error={error} onTryAgain={recent.tryAgain ?? recent.reload} />
      )}
      <Rows style={styles.cells}>
        {shown.map((analysis) => (
          <View key={analysis.id} style={styles.cell}>
            <RecentCell
              session={{ apiBaseUrl, deviceKey }}
              analysis={analysis}
              isOpen={analysis.id === openId}
              onOpen={onOpenRecent}
            />
          </View>
        ))}
      </Rows>
    </View>
  );
}

/**
 * The paddings of two neighbouring cells add up to a gap of 12, and the margin of -6 on cells
 * takes back the outer 6, so the grid lines up with the heading. Change both numbers together.
 */
const styles = StyleSheet.create({
  page: { paddingHorizontal: 20, paddingTop: 8, gap: 20 },
  compose: { gap: 12 },
  resting: { opacity: 0.55 },
  save: { alignSelf: "flex-start" },
  recent: { gap: 8 },
  head: { ...glowLook.row, justifyContent: "space-between" },
  title: { alignSelf: "center" },
  cells: { flexDirection: "row", flexWrap: "wrap", margin: -6 },
  cell: { width: "50%", padding: 6 },
});
