import { useEffect, useState } from "react";
import { onReturn } from "../platform/app-life/app-return";
import { useStore } from "../platform/store";
import type { Session } from "../services/http/session";
import { addItem, reloadLists, removeItem, showItem } from "../services/server-data/changes";
import type { CreatorPackItem } from "./analyses-client";
import { createAnalysisJob } from "./analysis-job";
import { analysisPercent, stageLabel } from "./job-progress";
import { listedAnalysis } from "./listed-analysis";
import type { JobProgress } from "./types";
import { analysesKey } from "./use-analyses";

/** The analysis that is open, and what every list of analyses hears of it. */
export function useAnalysisJob(session: Session) {
  const [job] = useState(() => {
    const key = analysesKey(session);
    return createAnalysisJob(session, {
      add: (pack) => addItem(key, listedAnalysis(pack)),
      show: (pack) =>
        showItem<CreatorPackItem>(key, pack.id, (listed) => listedAnalysis(pack, listed)),
      remove: (packId) => removeItem(key, packId),
      reload: () => reloadLists(key),
    });
  });
  useEffect(() => {
    const stop = onReturn(job.renew);
    return () => {
      stop();
      job.leave();
    };
  }, [job]);

  const { isWorking, isStopping, ...open } = useStore(job.state);
  const stages = open.pack?.analysis.stages ?? [];
  const progress: JobProgress | null = isWorking
    ? {
        percent: analysisPercent(stages),
        stage: stageLabel(stages),
        isStopping,
        onStop: job.stop,
      }
    : null;
  return { ...open, progress, job };
}
