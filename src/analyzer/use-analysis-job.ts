import { useEffect, useState } from "react";
import { useStore } from "../platform/store";
import type { Session } from "../services/http/session";
import { reloadLists, removeItem, showItem } from "../services/server-data/changes";
import type { CreatorPack, CreatorPackItem } from "./analyses-client";
import { createAnalysisJob } from "./analysis-job";
import { analysisPercent, stageLabel } from "./job-progress";
import { listedAnalysis } from "./listed-analysis";
import type { JobProgress } from "./types";
import { analysesKey } from "./use-analyses";

/** The analysis that is open, as the analyzer's screen needs it. */
export function useAnalysisJob(session: Session) {
  const [job] = useState(() => {
    const key = analysesKey(session);
    const show = (pack: CreatorPack) =>
      showItem<CreatorPackItem>(key, pack.id, (listed) => listedAnalysis(pack, listed));
    return createAnalysisJob(session, {
      show,
      add(pack) {
        show(pack);
        // One more than the server had counted.
        reloadLists(key);
      },
      remove: (packId) => removeItem(key, packId),
      reload: () => reloadLists(key),
    });
  });
  useEffect(() => job.leave, [job]);

  const { isWorking, isStopping, uploadPercent, pack, ...shown } = useStore(job.state);
  const stages = pack?.analysis.stages ?? [];
  const progress: JobProgress | null =
    isWorking && uploadPercent === null
      ? {
          percent: analysisPercent(stages),
          stage: stageLabel(stages),
          isStopping,
          onStop: () => void job.stop(),
        }
      : null;
  return { ...shown, pack, uploadPercent, progress, isBusy: isWorking, job };
}
