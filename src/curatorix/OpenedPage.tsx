/*
 * Picks the page for an opened route and wires it to the session, the collections and the ways
 * between pages. Finds that were moved, from a shelf or from their own page, take one common path
 * that ends on the target shelf. Tags are tidied here before they leave the screen as room names.
 */
import type { Session } from "../services/http/session";
import { SearchScreen } from "../social/search/SearchScreen";
import { FindDetailScreen } from "./detail/FindDetailScreen";
import { FriendShelfPage } from "./library/FriendShelfPage";
import { PickShelfPage } from "./library/PickShelfPage";
import { ShelfPage } from "./library/ShelfPage";
import type { useCollections } from "./library/use-collections";
import type { Picking } from "./library/use-picking";
import { showMoved } from "./library/use-shelf";
import type { Route } from "./routes";
import type { Ways } from "./use-routes";

interface OpenedPageProps {
  session: Session;
  /**
   * The library belongs to the first page, so the switch below needs no case for it.
   */
  route: Exclude<Route, { kind: "library" }>;
  collections: ReturnType<typeof useCollections>;
  picking: Picking | null;
  ways: Ways;
  onCreateRoom?: (tag: string) => void;
}

/** A page that was opened from the first one, or from another. */
export function OpenedPage(props: OpenedPageProps) {
  const { session, route, collections, picking, ways, onCreateRoom } = props;
  const page = { session, onBack: ways.back };
  const shelves = collections.summaries;

  // The move is passed on first and the route changes after it, so the shelf is opened with the
  // move already told.
  const followFind = (findId: string, shelf: string) => {
    showMoved(session, findId, shelf);
    ways.followToShelf(shelf);
  };
  // " #Sunday Kitchen " becomes "sunday kitchen". One leading "#" is taken off, and a tag of
  // nothing but "#" or spaces calls nobody.
  const createRoom = (tag: string) => {
    const name = tag.trim().replace(/^#/, "").toLowerCase();
    if (name) onCreateRoom?.(name);
  };

  // There is no default: a kind that is added to Route needs its own case, or this returns
  // undefined for it.
  switch (route.kind) {
    case "shelf":
      return picking ? (
        <PickShelfPage {...page} shelf={route.shelf} picking={picking} />
      ) : (
        <ShelfPage
          {...page}
          shelf={route.shelf}
          shelves={shelves}
          onOpenFind={ways.openFind}
          onMoved={followFind}
        />
      );
    case "find":
      return (
        <FindDetailScreen
          {...session}
          findId={route.findId}
          shelves={shelves}
          onBack={ways.back}
          onMovedToShelf={(shelf) => followFind(route.findId, shelf)}
          onCreateRoom={createRoom}
        />
      );
    case "friendShelf":
      return (
        <FriendShelfPage
          {...page}
          shareId={route.shareId}
          title={route.title}
          onOpenFind={ways.openFind}
        />
      );
    case "search":
      return (
        <SearchScreen
          {...session}
          source="collections"
          loadCollections={collections.loadCards}
          onBack={ways.back}
          onSelectCollection={ways.openShelf}
        />
      );
  }
}
