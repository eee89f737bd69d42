/*
 * Shows the first page in one of two forms: the library hub when the library route is open or
 * finds are being chosen, and otherwise the door. Both forms share one set of props for friends'
 * shares, errors, pull to refresh and going back. Taps that stay in the screen go through the ways
 * and change the route, while the other leads are handed on to callbacks from outside.
 */
import { useEffect, useEffectEvent } from "react";
import type { FriendShare } from "../services/finds/friend-shares-client";
import type { Session } from "../services/http/session";
import { useOnScreen } from "../ui/on-screen";
import { useSettledRows } from "../ui/settled-rows";
import { CuratorixDoor, type CuratorixDoorProps } from "./door/CuratorixDoor";
import { LibraryHub } from "./hub/LibraryHub";
import type { useCollections } from "./library/use-collections";
import { useFriendShares, type useShareAnswers } from "./library/use-friend-shares";
import type { Picking } from "./library/use-picking";
import type { Ways } from "./use-routes";

/** Where the door leads besides the library. */
export interface FirstPageWays
  extends Pick<
    CuratorixDoorProps,
    "onOpenContentWriter" | "onOpenWriterOperation" | "onOpenWriterContact"
  > {
  onOpenReelCreator?: () => void;
  onOpenAnalysis?: (packId: string) => void;
}

interface FirstPageProps extends FirstPageWays {
  session: Session;
  collections: ReturnType<typeof useCollections>;
  shares: ReturnType<typeof useShareAnswers>;
  picking: Picking | null;
  ways: Ways;
  /** Behind the door. */
  isLibrary: boolean;
}

/**
 * One array for every render, so the rows keep their identity while there is no answer; a literal
 * inside the component would be a new array each time.
 */
const NO_SHARES: FriendShare[] = [];

/** The door to everything about content, or the library's own hub. */
export function FirstPage(props: FirstPageProps) {
  const { session, collections, shares, picking, ways, isLibrary, ...leads } = props;
  const { answer: sent, reload: reloadShares } = useFriendShares(session, { enabled: !picking });
  const friendShares = useSettledRows(sent?.items ?? NO_SHARES, "id");
  const isOnScreen = useOnScreen();
  // The cleanup below calls the latest function without depending on it. As a dependency, a new
  // function would run the cleanup and drop a message that is still being read.
  const forgetFailure = useEffectEvent(shares.forgetFailure);
  useEffect(() => {
    // Whoever goes on to another page has read it.
    if (isOnScreen) return () => forgetFailure();
  }, [isOnScreen]);
  // A share of kind "find" that comes without a find_id is opened as a shelf too, and an empty
  // shelf name becomes the title "Shelf".
  const openShare = ({ id, kind, find_id, shelf_name }: FriendShare) =>
    kind === "find" && find_id
      ? ways.openFind(find_id)
      : ways.open({ kind: "friendShelf", shareId: id, title: shelf_name || "Shelf" });
  const page = {
    ...shares.inbox,
    friendShares,
    onOpenFriendShare: openShare,
    error: shares.error || collections.error,
    // While finds are being chosen the second entry is just false, which Promise.all takes as
    // settled, so the refresh waits for the collections alone.
    onPullRefresh() {
      shares.forgetFailure();
      return Promise.all([collections.reload(), !picking && reloadShares()]);
    },
    onBack: ways.back,
  };

  if (isLibrary || picking) {
    return (
      <LibraryHub
        {...page}
        session={session}
        collections={collections}
        picking={picking}
        onOpenSearch={() => ways.open({ kind: "search" })}
        onOpenFind={ways.openFind}
        onOpenShelf={ways.openShelf}
      />
    );
  }
  return (
    <CuratorixDoor
      {...session}
      {...page}
      collections={collections.cards}
      busy={collections.isBusy}
      onOpenAnalyzer={leads.onOpenReelCreator}
      onOpenAnalysis={(packId) => leads.onOpenAnalysis?.(packId)}
      onOpenContentWriter={leads.onOpenContentWriter}
      onOpenWriterOperation={leads.onOpenWriterOperation}
      onOpenWriterContact={leads.onOpenWriterContact}
      onOpenCollections={() => ways.open({ kind: "library" })}
      onOpenCollection={ways.openShelf}
    />
  );
}
