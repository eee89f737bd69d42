import type { Session } from "../../services/http/session";
import type { Pages } from "../../ui/glow/pages";
import type { CreatorPackItem } from "../analyses-client";

export interface RecentAnalysesViewProps extends Session {
  recent: Pages<CreatorPackItem>;
  /** How many the server counts. */
  total: number;
  /** The analysis that is open. */
  openId: string;
  onOpen: (packId: string) => void;
  onBack: () => void;
}

/** All that the user has had analyzed. */
export function RecentAnalysesView(_: RecentAnalysesViewProps) {
  return null;
}
