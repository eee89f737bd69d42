/*
 * Stacks three pages: the form at the bottom, the list of past analyses over it, and the open
 * analysis on top. A page below stays mounted and is told that it is covered, so it keeps its
 * state. The job holds the open or running analysis, and the source, which is given the job, holds
 * what belongs to the form. The screen passes taps on to both and decides whose error and progress
 * the form shows.
 */
import { useEffectEvent, useLayoutEffect, useState } from "react";
import { StyleSheet, View } from "react-native";
import { useOpened } from "../platform/moved-on";
import type { Session } from "../services/http/session";
import { PageLayer } from "../ui/PageLayer";
import { AnalysisView } from "./analysis/AnalysisView";
import { RecentAnalysesView } from "./input/RecentAnalysesView";
import { ReelCreatorView } from "./input/ReelCreatorView";
import { useAnalyses } from "./use-analyses";
import { useAnalysisJob } from "./use-analysis-job";
import { useSource } from "./use-source";

interface ReelCreatorScreenProps extends Session {
  /** The analysis to open at once. */
  startPackId?: string;
  /** Begins with the list of past analyses. */
  startRecents?: boolean;
  onBack: () => void;
}

/** Learns why a post works, from its link, a photo or a clip. */
export const ReelCreatorScreen = (props: ReelCreatorScreenProps) => (
  // Another account begins anew.
  <Analyzer key={JSON.stringify([props.apiBaseUrl, props.deviceKey])} {...props} />
);

function Analyzer({
  startPackId = "",
  startRecents = false,
  onBack,
  ...props
}: ReelCreatorScreenProps) {
  // The first values are kept as one object for the life of the component, so the hooks get the
  // same session at each render. A change of either value remounts it through the key above.
  const [session] = useState<Session>({ apiBaseUrl: props.apiBaseUrl, deviceKey: props.deviceKey });
  const recent = useAnalyses(session);
  const { job, pack, progress, isShown, error } = useAnalysisJob(session);
  const source = useSource(session, job, progress !== null);
  // An analysis to open at once wins: with both props set the list stays closed below it.
  const [showsRecents, setShowsRecents] = useOpened(startRecents && !startPackId);

  // Runs once, at the first mount; a startPackId that changes later opens nothing.
  const openFirst = useEffectEvent(() => void job.open(startPackId));
  // Before anything is seen: the analysis covers the rest from the start.
  useLayoutEffect(() => openFirst(), []);

  function openAnalysis(packId: string) {
    // An old error of the source would hide the job's, as the form shows source.error first.
    source.forgetErrors();
    void job.open(packId);
  }

  function stop() {
    source.forgetErrors();
    void job.stop();
  }

  function openRecents() {
    setShowsRecents(true);
    void recent.reload();
  }

  const shared = { ...session, recent, openId: pack?.id ?? "" };
  return (
    <View style={StyleSheet.absoluteFill}>
      <PageLayer isCovered={showsRecents || isShown}>
        <ReelCreatorView
          {...shared}
          {...source}
          // An upload has a bar of its own.
          progress={
            progress && source.uploadPercent === null ? { ...progress, onStop: stop } : null
          }
          error={source.error || error}
          isErrorSeen={isShown && !source.error}
          onOpenRecent={openAnalysis}
          onOpenRecents={openRecents}
          onBack={onBack}
        />
      </PageLayer>
      {showsRecents && (
        <PageLayer isCovered={isShown}>
          <RecentAnalysesView
            {...shared}
            total={recent.total}
            onOpen={openAnalysis}
            onBack={() => setShowsRecents(false)}
          />
        </PageLayer>
      )}
      {isShown && (
        <PageLayer isCovered={false}>
          <AnalysisView
            {...session}
            pack={pack}
            progress={progress}
            error={error}
            onTryAgain={job.openAgain}
            onDelete={job.remove}
            onBack={job.close}
          />
        </PageLayer>
      )}
    </View>
  );
}
