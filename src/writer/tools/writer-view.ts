import type { Session } from "../../services/http/session";
import type { TypedText } from "./typed-text";

/** What every tool of the writer is opened with. */
export interface WriterViewProps extends Session {
  onBack: () => void;
  onOpenStore?: () => void;
  /** The id of the tone to begin with. */
  tone?: string;
  /** Waits in the field until the user sends it. */
  initialDraft?: string;
  /** Keeps what is typed while the tool is away. */
  typed?: TypedText;
}
