/*
 * Lays one analysis out as a page of scores and grouped lines, and joins the parts that let them
 * be picked, edited, rewritten, copied and shared. The lines themselves come from the pack and
 * aren't changed: what the user types lives in edits, bound to the device and the pack, and the
 * writer keeps its own state in a hook. Rows report back through one actions object, while the
 * dock undoes or saves for all lines at once and shares those that are picked.
 */
import { useMemo, useRef, useState } from "react";
import { type ScrollView, StyleSheet, View } from "react-native";
import { useSafeAreaInsets } from "react-native-safe-area-context";
import { copyOrShare } from "../../platform/copy-or-share";
import { useSteady } from "../../platform/steady";
import type { Session } from "../../services/http/session";
import { EmptyNote } from "../../ui/glow/EmptyNote";
import { ErrorNote } from "../../ui/glow/ErrorNote";
import { GlowButton } from "../../ui/glow/GlowButton";
import { GlowPage } from "../../ui/glow/GlowPage";
import { homeOnGlow } from "../../ui/glow/glow";
import { glowLook, glowText } from "../../ui/glow/glow-look";
import { icons } from "../../ui/icons";
import { KeyboardScrollView } from "../../ui/keyboard/KeyboardScrollView";
import { Text } from "../../ui/text";
import { useArrivalAnnounced } from "../../ui/use-announced";
import type { CreatorPack } from "../analyses-client";
import { analysisHasThumb } from "../analysis-has-thumb";
import { ProgressBlock } from "../ProgressBlock";
import type { JobProgress } from "../types";
import { AnalysisDock } from "./AnalysisDock";
import { formatAnalysisCopy } from "./analysis-copy";
import { type AnalysisLine, analysisLines, groupLines } from "./analysis-lines";
import { DeleteAnalysis } from "./DeleteAnalysis";
import { type LineActions, LineRow } from "./LineRow";
import { lineEdits, useIsDirty } from "./line-edits";
import { PostPreview } from "./PostPreview";
import { roastFromPack, scoreLines } from "./roast-scores";
import { ScoreCard } from "./ScoreCard";
import { copiedPart, useCopies, WHOLE } from "./use-copies";
import { useLineWriter } from "./use-line-writer";

interface AnalysisViewProps extends Session {
  /** Null while it loads, and when it couldn't be loaded. */
  pack: CreatorPack | null;
  /** Null unless the analysis is pending or running, and still followed, or on its way here. */
  progress: JobProgress | null;
  /**
   * Empty when nothing went wrong. Without a pack the note also offers another try.
   */
  error: string;
  /** For an analysis that couldn't be loaded. */
  onTryAgain: () => Promise<unknown>;
  /**
   * Must reject when the deletion fails: the user's edits are dropped as soon as it resolves.
   */
  onDelete: () => Promise<void>;
  onBack: () => void;
}

/** One analysis: what the server advises, to edit, have rewritten, copy and share. */
export const AnalysisView = (props: AnalysisViewProps) => (
  // Lines of two analyses have the same ids: what is picked and written in one must not show in the other.
  <Analysis key={props.pack?.id} {...props} />
);

/** Stands for the scores among the lines that are picked. */
const SCORE = "score";
/**
 * One array for all times without lines: when progress changes, the memo runs again and still
 * gives the same value.
 */
const NO_LINES: AnalysisLine[] = [];

/**
 * What shows depends on pack and progress. With progress, the scores, the lines and the delete
 * button are held back, even if a pack is there. Without it, a pack brings its results and the
 * delete button, and the empty note shows when there is neither a result nor an error.
 */
function Analysis(props: AnalysisViewProps) {
  // What is left over is the session. It is a new object at each render, so the memo for edits
  // goes by its deviceKey instead.
  const { pack, progress, error, onTryAgain, onDelete, onBack, ...session } = props;
  const { bottom } = useSafeAreaInsets();
  const lines = useMemo(
    () => (pack && !progress ? analysisLines(pack) : NO_LINES),
    [pack, progress],
  );
  const creator = pack?.analysis.payload.creator;
  const roast = progress ? null : roastFromPack(creator);
  const topic = creator?.topic ?? "";
  // Empty only while there is no pack. When one comes, the key changes and the component is
  // mounted anew, so the hooks below start with the right id.
  const packId = pack?.id ?? "";

  const edits = useMemo(() => lineEdits(session.deviceKey, packId), [session.deviceKey, packId]);
  const isDirty = useIsDirty(edits, lines);
  // Ids in the order in which they were tapped, with SCORE among them when the score card is
  // picked.
  const [picked, setPicked] = useState<readonly string[]>([]);
  const writer = useLineWriter(session, packId);
  const { copied, copy } = useCopies();
  const page = useRef<ScrollView>(null);

  const lineOf = (lineId: string) => lines.find(({ id }) => id === lineId);
  const pick = (id: string) =>
    setPicked(picked.includes(id) ? picked.filter((other) => other !== id) : [...picked, id]);
  const actions: LineActions = useSteady({
    onSelect: pick,
    onCopy: (part: string, text: string) => void copy(part, text),
    onWrite: (lineId, text, action) => void writer.begin(lineId, text, action),
    // The text is read when the style is chosen and not when the tools were opened, so what was
    // typed in between is sent along. A line that is no longer there is passed over.
    onChoose(lineId: string, option: string) {
      const line = lineOf(lineId);
      if (line) void writer.choose(edits.text(line), option);
    },
    // The suggestion goes in as an unsaved edit, so the dock then offers Undo and Save. The tools
    // close even if the line has gone.
    onUse(lineId: string, text: string) {
      const line = lineOf(lineId);
      if (line) edits.type(line, text);
      writer.close();
    },
    onClose: writer.close,
  } satisfies LineActions);

  // Works on copies of the lines, each with the text that textOf gives, so the same grouping
  // serves for saved texts and for typed ones.
  const reading = (textOf: (line: AnalysisLine) => string, among = lines) =>
    groupLines(among.map((line) => ({ ...line, text: textOf(line) })));

  /** As it was saved last: what is still being typed stays here. */
  const copyAll = () => copy(WHOLE, formatAnalysisCopy(topic, roast, reading(edits.savedText)));

  /** As it reads now, in the order of the page. */
  async function shareSelected() {
    // Going through the lines, and not through the picked ids, keeps the order of the page: Hook 1
    // picked before Mistake 1 still comes after it.
    const chosen = lines.filter(({ id }) => picked.includes(id));
    const scores = picked.includes(SCORE) ? roast : null;
    // The topic is left out, so a selection has no title above it, unlike a copy of all.
    const text = formatAnalysisCopy("", scores, reading(edits.text, chosen));
    // Without any text no sheet opens, and the picks stay.
    if (!text) return;
    await copyOrShare(text).then(
      () => setPicked([]),
      // Waved away: the lines stay picked.
      () => {},
    );
  }

  async function remove() {
    // A rejection ends this before the edits are forgotten and goes on to DeleteAnalysis, which
    // shows it. So a failed deletion costs the user nothing that was typed.
    await onDelete();
    edits.forget(lines);
  }

  // Either is enough: an analysis may have scores without lines, or lines without scores.
  const hasResults = roast !== null || lines.length > 0;
  // The empty list keeps the lines out of what is announced: only the topic and the scores follow
  // "Ready".
  useArrivalAnnounced(
    hasResults ? `Ready\n${formatAnalysisCopy(topic, roast, [])}` : "",
    hasResults,
  );
  return (
    <GlowPage
      title="Analysis"
      subtitle={topic}
      trailing={
        hasResults && (
          <GlowButton
            label={copied === WHOLE ? "Copied" : "Copy all"}
            aria-label="Copy all"
            icon={icons.copy}
            pressScale={0.96}
            onPress={copyAll}
          />
        )
      }
      backPressScale={0.9}
      onBack={onBack}
    >
      <KeyboardScrollView
        ref={page}
        showsVerticalScrollIndicator={false}
        contentContainerStyle={[styles.page, { paddingBottom: 32 + bottom }]}
      >
        {pack && analysisHasThumb(pack) && <PostPreview session={session} pack={pack} />}
        <ErrorNote error={error} onTryAgain={pack ? undefined : onTryAgain} />
        {progress && <ProgressBlock progress={progress} />}
        {roast && (
          <ScoreCard
            roast={roast}
            isSelected={picked.includes(SCORE)}
            isCopied={copied === SCORE}
            onSelect={() => pick(SCORE)}
            onCopy={() => copy(SCORE, scoreLines(roast).join("\n"))}
          />
        )}
        {groupLines(lines).map(({ group, items }) => (
          <View key={group} style={glowLook.card}>
            <Text role="heading" style={glowText.title}>
              {group}
            </Text>
            {items.map((line, i) => (
              <View key={line.id} style={i > 0 && styles.next}>
                <LineRow
                  line={line}
                  edits={edits}
                  isSelected={picked.includes(line.id)}
                  copied={copied.startsWith(copiedPart(line.id, "")) ? copied : ""}
                  write={writer.write?.lineId === line.id ? writer.write : null}
                  actions={actions}
                />
              </View>
            ))}
          </View>
        ))}
        {!progress && !hasResults && !error && <EmptyNote title="Nothing to show for this one." />}
        {pack && !progress && (
          <DeleteAnalysis onDelete={remove} onFailed={() => page.current?.scrollToEnd()} />
        )}
      </KeyboardScrollView>
      <AnalysisDock
        selected={picked.length}
        isDirty={isDirty}
        onShare={shareSelected}
        onUndo={() => edits.undo(lines)}
        onSave={() => edits.save(lines)}
      />
    </GlowPage>
  );
}

/**
 * next goes on each row but the first of its group, so the hairline falls between two rows and not
 * under the heading.
 */
const styles = StyleSheet.create({
  page: { paddingHorizontal: 20, paddingTop: 8, gap: 16 },
  next: { paddingTop: 14, borderTopWidth: StyleSheet.hairlineWidth, borderColor: homeOnGlow.line },
});
