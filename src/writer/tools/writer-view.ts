import type { Session } from "../../services/http/session";

/** What every tool of the writer is opened with. */
export interface WriterViewProps extends Session {
  onBack: () => void;
  onOpenStore?: () => void;
  /** The id of the tone to begin with. */
  tone?: string;
  /** Waits in the field until the user sends it. */
  initialDraft?: string;
}
