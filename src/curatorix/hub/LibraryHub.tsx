/*
 * Connects the library's collections with the hub page and holds the sheets that open over it. The
 * hub reports taps through callbacks; these either open a find, choose it while picking goes on,
 * or set the one sheet state. As that state holds a single value, two sheets can't be open at
 * once, and going from the menu to the friend sheet replaces the first with the second.
 */
import { useState } from "react";
import { findImageUrl } from "../../services/find-media/find-image";
import type { Session } from "../../services/http/session";
import { PickDock } from "../library/PickDock";
import { ShareLinkSheet } from "../library/ShareLinkSheet";
import { findTitle } from "../library/tile-words";
import type { useCollections } from "../library/use-collections";
import type { Picking } from "../library/use-picking";
import { ShareToFriendSheet } from "../sheets/ShareToFriendSheet";
import { CollectionMenu } from "./CollectionMenu";
import { CuratorixHub } from "./CuratorixHub";
import type { FriendSharesProps } from "./friend-shares-props";

/** How many finds stand among the recent ones. */
const RECENT = 8;

interface LibraryHubProps extends FriendSharesProps {
  session: Session;
  collections: ReturnType<typeof useCollections>;
  /** Finds are being chosen. */
  picking: Picking | null;
  error: string;
  onPullRefresh: () => Promise<unknown>;
  onBack: () => void;
  onOpenSearch: () => void;
  onOpenFind: (findId: string) => void;
  onOpenShelf: (shelf: string) => void;
}

/**
 * The link sheet belongs to no shelf; the other two can't be opened without naming theirs.
 */
type Sheet = { kind: "link" } | { kind: "menu" | "friend"; shelf: string };

/** All shelves, with the sheets that add to them and change them. */
export function LibraryHub(props: LibraryHubProps) {
  // What is left in page goes to the hub unchanged. onOpenFind is taken out because picking swaps
  // it for pickFind.
  const { session, collections, picking, onOpenFind, ...page } = props;
  const { finds, cards, isBusy } = collections;
  const [sheet, setSheet] = useState<Sheet | null>(null);
  const close = () => setSheet(null);

  const pickFind = (findId: string) => {
    // The hub knows finds by id, but toggle takes the whole find. An id that is no longer in the
    // list does nothing.
    const find = finds.find(({ id }) => id === findId);
    if (find) picking?.toggle(find);
  };

  // While no finds are there, the saved count is added up from the cards: shelves with 3 and 5
  // saves give 8.
  return (
    <CuratorixHub
      {...page}
      pickActive={picking !== null}
      savedCount={finds.length || cards.reduce((sum, { count }) => sum + count, 0)}
      foldersCount={cards.length}
      busy={isBusy}
      recent={finds.slice(0, RECENT)}
      shelves={cards}
      findImage={findImageUrl}
      findTitle={findTitle}
      selectedIds={picking?.picked.map(({ id }) => id) ?? []}
      onOpenFind={picking ? pickFind : onOpenFind}
      onShareLink={() => setSheet({ kind: "link" })}
      onLongPressShelf={(shelf) => setSheet({ kind: "menu", shelf })}
      importDock={picking && <PickDock picking={picking} />}
      menus={
        <>
          {sheet?.kind === "link" && <ShareLinkSheet session={session} onClose={close} />}
          {sheet?.kind === "menu" && (
            <CollectionMenu
              session={session}
              shelf={sheet.shelf}
              onShareWithFriend={() => setSheet({ kind: "friend", shelf: sheet.shelf })}
              onClose={close}
            />
          )}
          {sheet?.kind === "friend" && (
            <ShareToFriendSheet
              {...session}
              visible
              shelfName={sheet.shelf}
              onClose={close}
              onDone={close}
            />
          )}
        </>
      }
    />
  );
}
