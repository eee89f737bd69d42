/*
 * Shows one shelf's finds as tiles that a tap picks or drops. The finds come from `useShelf`, but
 * what is picked lives in `picking`, which the caller owns, so it outlasts this page and can span
 * several shelves. The button at the top and the dock below work on that same state.
 */
import type { Session } from "../../services/http/session";
import { EmptyNote } from "../../ui/glow/EmptyNote";
import { GlowButton } from "../../ui/glow/GlowButton";
import { GlowPage } from "../../ui/glow/GlowPage";
import { PagedScroll } from "../../ui/glow/PagedScroll";
import { PickDock } from "./PickDock";
import { areAllPicked, isPicked } from "./picked-finds";
import { SaveTile } from "./SaveTile";
import type { Picking } from "./use-picking";
import { useShelf } from "./use-shelf";

interface PickShelfPageProps {
  session: Session;
  shelf: string;
  picking: Picking;
  onBack: () => void;
}

/** A shelf whose finds are there to choose from. */
export function PickShelfPage({ session, shelf, picking, onBack }: PickShelfPageProps) {
  const finds = useShelf(session, shelf);
  // Compares with the finds the shelf holds now, so "Select all" and "Clear" speak of those and
  // not of picks from other shelves.
  const areAll = areAllPicked(picking.picked, finds.items);
  // With no finds the top button is disabled, as there is nothing to toggle.
  return (
    <GlowPage
      title={shelf}
      signature="pick"
      onBack={onBack}
      trailing={
        <GlowButton
          label={areAll ? "Clear" : "Select all"}
          aria-label={areAll ? "Clear selection" : "Select all"}
          disabled={finds.items.length === 0}
          onPress={() => picking.toggleAll(finds.items)}
        />
      }
    >
      <PagedScroll
        pages={finds}
        columns={2}
        loadingLabel="Loading shelf"
        loadMoreLabel="Load more saves"
        empty={<EmptyNote title="Nothing in this shelf" text="Nothing here matches this import." />}
      >
        {(find) => (
          <SaveTile
            find={find}
            isSelected={isPicked(picking.picked, find)}
            onPress={() => picking.toggle(find)}
          />
        )}
      </PagedScroll>
      <PickDock picking={picking} />
    </GlowPage>
  );
}
