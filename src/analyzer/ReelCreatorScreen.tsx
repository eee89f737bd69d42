import type { Session } from "../services/http/session";

export interface ReelCreatorScreenProps extends Session {
  /** The analysis to open at once. */
  startPackId?: string;
  /** Begins with the list of past analyses. */
  startRecents?: boolean;
  onBack: () => void;
}

/** Learns why a post works, from its link, a photo or a clip. */
export function ReelCreatorScreen(_: ReelCreatorScreenProps) {
  return null;
}
