import type { SingleFind } from "../../services/finds/find";
import type { Session } from "../../services/http/session";

export type MoveCloneAction = "move" | "clone" | "delete";

export interface MoveCloneSheetProps extends Session {
  visible: boolean;
  findId: string | null;
  /** Where the find lies now; it isn't offered. */
  currentShelf: string;
  /** The user's shelves, as far as they are known. */
  shelves: readonly { category: string }[];
  /** Opens the sheet on the choice of a shelf for this, without the other actions. */
  mode?: "move" | "clone";
  /** Left without a change. */
  onClose: () => void;
  /** `result` is the find as moved, or its copy; null after a deletion. */
  onDone: (result: SingleFind | null, action: MoveCloneAction, shelf: string) => void;
}

/** Not built yet. */
export const MoveCloneSheet = (_: MoveCloneSheetProps) => null;
