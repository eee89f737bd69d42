import type { Session } from "../../services/http/session";
import type { CreatorPack } from "../analyses-client";
import type { JobProgress } from "../types";

export interface AnalysisViewProps extends Session {
  /** Null while it loads, and when it couldn't be loaded. */
  pack: CreatorPack | null;
  /** Null unless the analysis is pending or running, and still followed, or on its way here. */
  progress: JobProgress | null;
  error: string;
  isDeleting: boolean;
  onDelete: () => void;
  onBack: () => void;
}

/** One analysis: what the server advises, to edit, have rewritten, copy and share. */
export function AnalysisView(_: AnalysisViewProps) {
  return null;
}
