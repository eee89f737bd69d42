import type { Find, SingleFind } from "../../services/finds/find";
import type { ShelfSummary } from "../../services/finds/finds-client";
import type { Session } from "../../services/http/session";
import { markLibraryChanged, removeItem } from "../../services/server-data/changes";
import { type MoveCloneAction, MoveCloneSheet } from "../sheets/MoveCloneSheet";
import { shelfKey } from "./use-shelf";

interface ShelfMoveSheetProps {
  session: Session;
  /** The find that is held; without one the sheet is closed. */
  find: Find | null;
  /** Where it lies. */
  shelf: string;
  shelves: readonly ShelfSummary[];
  onClose: () => void;
  onMovedToShelf: (shelf: string) => void;
}

/** Moves, copies or deletes a find of a shelf, and takes it off the lists that it has left. */
export function ShelfMoveSheet({
  session,
  find,
  shelf,
  shelves,
  onClose,
  onMovedToShelf,
}: ShelfMoveSheetProps) {
  const { deviceKey } = session;
  const findId = find?.id ?? null;

  function follow(result: SingleFind | null, action: MoveCloneAction, target: string): void {
    onClose();
    if (findId && action === "delete") removeItem([deviceKey, "library"], findId);
    if (findId && action === "move") removeItem(shelfKey(session, shelf), findId);
    markLibraryChanged(deviceKey);
    // The server knows a shelf in whatever letter case it was typed.
    if (action === "move") onMovedToShelf(result?.category || target);
  }

  return (
    <MoveCloneSheet
      {...session}
      visible={find !== null}
      findId={findId}
      currentShelf={shelf}
      shelves={shelves}
      onClose={onClose}
      onDone={follow}
    />
  );
}
