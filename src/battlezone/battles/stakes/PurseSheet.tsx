import type { Session } from "../../../services/http/session";
import type { Battle } from "../../core/battles-client";
import type { LiveRecord } from "../../core/live/live-record";

export interface PurseSheetProps {
  session: Session;
  live: LiveRecord<Battle>;
  isOpen: boolean;
  onClose: () => void;
}

/** Follows the fighters, and backs one of them with volts. */
export function PurseSheet(_: PurseSheetProps) {
  return null;
}
