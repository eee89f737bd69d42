import { useState } from "react";
import type { Find } from "../../services/finds/find";
import type { ShelfSummary } from "../../services/finds/finds-client";
import type { Session } from "../../services/http/session";
import { GlowPage } from "../../ui/glow/GlowPage";
import { PagedScroll } from "../../ui/glow/PagedScroll";
import { MoveCloneSheet, type MoveCloneSheetProps } from "../sheets/MoveCloneSheet";
import { EmptyShelf } from "./EmptyShelf";
import { SaveTile } from "./SaveTile";
import { useShelf } from "./use-shelf";

interface ShelfPageProps {
  session: Session;
  shelf: string;
  shelves: readonly ShelfSummary[];
  onBack: () => void;
  onOpenFind: (findId: string) => void;
  /** A find of this shelf lies on that one now. */
  onMoved: (findId: string, shelf: string) => void;
}

/** A shelf with its finds, to open, to move and to add to. */
export function ShelfPage({ session, shelf, shelves, ...lead }: ShelfPageProps) {
  const finds = useShelf(session, shelf);
  const [held, setHeld] = useState<Find | null>(null);
  const finishMove: MoveCloneSheetProps["onDone"] = (_, action, target) => {
    setHeld(null);
    if (held && action === "move") lead.onMoved(held.id, target);
  };

  return (
    <GlowPage title={shelf} signature="inside" onBack={lead.onBack}>
      <PagedScroll
        pages={finds}
        columns={2}
        loadingLabel="Loading shelf"
        loadMoreLabel="Load more saves"
        empty={null}
        footer={
          finds.items.length === 0 &&
          !finds.isFirstLoad && (
            <EmptyShelf
              session={session}
              shelf={shelf}
              isLoading={finds.isLoading}
              hasFailed={finds.error !== ""}
            />
          )
        }
      >
        {(find) => (
          <SaveTile
            find={find}
            onPress={() => lead.onOpenFind(find.id)}
            onLongPress={() => setHeld(find)}
          />
        )}
      </PagedScroll>
      <MoveCloneSheet
        {...session}
        visible={held !== null}
        findId={held?.id ?? null}
        currentShelf={shelf}
        shelves={shelves}
        onClose={() => setHeld(null)}
        onDone={finishMove}
      />
    </GlowPage>
  );
}
