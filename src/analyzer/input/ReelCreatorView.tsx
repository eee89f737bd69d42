import type { Session } from "../../services/http/session";
import type { Pages } from "../../ui/glow/pages";
import type { CreatorPackItem } from "../analyses-client";
import type { JobProgress, PickedMedia } from "../types";

export interface ReelCreatorViewProps extends Session {
  link: {
    text: string;
    /** The text is a link that can be analyzed and saved. */
    isUsable: boolean;
    onChange: (text: string) => void;
    onFocus: () => void;
    onClear: () => void;
    /** Keeps the link in Curatorix. */
    onSave: () => void;
    isSaving: boolean;
    /** What a save has to say. */
    savedNotice: string;
  };
  media: {
    picked: PickedMedia | null;
    onPick: () => void;
    onClear: () => void;
  };
  notes: { text: string; onChange: (text: string) => void };
  /** From 0 to 100 while the file goes up, else null. */
  uploadPercent: number | null;
  /** Null unless an analysis is pending or running, and still followed. */
  progress: JobProgress | null;
  error: string;
  /** There is something to analyze, and no upload runs. */
  canAnalyze: boolean;
  onAnalyze: () => void;
  recent: Pages<CreatorPackItem>;
  /** The analysis that is open. */
  openId: string;
  onOpenRecent: (packId: string) => void;
  onOpenRecents: () => void;
  onBack: () => void;
}

/** What to analyze, and what has been analyzed lately. */
export function ReelCreatorView(_: ReelCreatorViewProps) {
  return null;
}
