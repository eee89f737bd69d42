/*
 * Joins the loaded find, the actions on it and the sheets over it into one page. The find comes
 * from one hook and is handed to the actions, so both work on the same state, and a model built
 * from it feeds the view. Which sheet is open is kept here, because the dock, the header and a
 * finished save all open one. Moves and deletions end here too, and are told to the owner of the
 * screen.
 */
import { useMemo, useState } from "react";
import { FindMediaProvider } from "../../services/find-media/FindMediaProvider";
import type { ShelfSummary } from "../../services/finds/finds-client";
import type { Session } from "../../services/http/session";
import { useClosing } from "../../ui/use-closing";
import type { MoveCloneSheetProps } from "../sheets/MoveCloneSheet";
import { FindDetailView } from "./FindDetailView";
import { type FindSheet, FindSheets } from "./FindSheets";
import { buildModel } from "./find-detail-model";
import { NoteCard } from "./NoteCard";
import { useFind } from "./use-find";
import { useFindActions } from "./use-find-actions";

interface FindDetailScreenProps extends Session {
  /** Another find needs another screen: give it the id as its key. */
  findId: string;
  shelves?: readonly ShelfSummary[];
  onBack: () => void;
  /** The find lies on that shelf now. */
  onMovedToShelf?: (shelf: string) => void;
  onCreateRoom?: (tag: string) => void;
}

/** One find, with all that is known of it and all that can be done with it. */
export function FindDetailScreen({
  findId,
  shelves = [],
  onBack,
  onMovedToShelf,
  onCreateRoom,
  ...session
}: FindDetailScreenProps) {
  const shown = useFind(session, findId);
  const { find } = shown;
  // Built anew only when the find itself changes; until one is loaded the model is empty as well.
  const model = useMemo(() => find && buildModel(find), [find]);
  const [sheet, setSheet] = useState<FindSheet | null>(null);
  const closeSheet = () => setSheet(null);
  // Both ways of deleting, from the dock and from a sheet, leave through this one.
  const close = useClosing(onBack);
  const actions = useFindActions({
    session,
    shown,
    // The copy lies somewhere: now the user says where.
    onKept: () => setSheet("shelf"),
    onDeleted: close,
  });

  // An action's error is shown ahead of a loading error, so it has to go first or it would still
  // cover the outcome of the reload.
  function refresh() {
    actions.calm();
    return shown.reload();
  }

  // The sheet closes whatever was done. After a move the page takes the moved find first and only
  // then tells the owner, who may lead the user to the shelf; a move without a result, or any
  // other action, does no more than close the sheet.
  const finishMove: MoveCloneSheetProps["onDone"] = (result, action, shelf) => {
    closeSheet();
    if (action === "delete") return close();
    if (action === "move" && result) {
      shown.replace(result);
      onMovedToShelf?.(shelf);
    }
  };

  // The note and the sheets need a loaded find that is the user's own. For somebody else's find a
  // chosen sheet therefore stays unseen until the find shown here is the user's.
  return (
    <FindMediaProvider {...session}>
      <FindDetailView
        model={model}
        findId={find?.id ?? findId}
        isLoading={shown.isFirstLoad}
        error={actions.error || shown.error}
        working={actions.working}
        onRefresh={refresh}
        onBack={onBack}
        onShare={actions.share}
        onShareFriend={() => setSheet("friend")}
        onOpen={actions.open}
        onReanalyze={actions.reanalyze}
        onTagPress={onCreateRoom}
        onMove={() => setSheet("actions")}
        onPublish={() => setSheet("publish")}
        onDelete={actions.remove}
        onKeep={actions.keep}
      >
        {find?.mine && (
          <NoteCard key={find.id} session={session} find={find} saving={actions.noting} />
        )}
      </FindDetailView>
      {find?.mine && (
        <FindSheets
          {...session}
          find={find}
          shelves={shelves}
          open={sheet}
          onClose={closeSheet}
          onMoved={finishMove}
        />
      )}
    </FindMediaProvider>
  );
}
