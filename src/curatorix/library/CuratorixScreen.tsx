/*
 * Shows the library as a stack of routes, with the first page when the stack is empty. Taps become
 * functions that `go` applies to the routes, `draw` turns each route into its page, and
 * `ScreenTransition` moves between them. Collections, friend shares and picking are held here,
 * above the pages, so they stay while pages come and go. With `pick` set, the first page is the
 * hub in place of the door, and shelves open for choosing.
 */
import { type ReactNode, useEffect } from "react";
import { StyleSheet, View } from "react-native";
import { coveredPage } from "../../platform/drawing/covered-page";
import type { FriendShare } from "../../services/finds/friend-shares-client";
import type { Session } from "../../services/http/session";
import { markLibraryChanged, removeItem } from "../../services/server-data/changes";
import { EmptyNote } from "../../ui/glow/EmptyNote";
import { GlowPage } from "../../ui/glow/GlowPage";
import { ScreenTransition } from "../../ui/ScreenTransition";
import { FindDetailScreen } from "../detail/FindDetailScreen";
import { CuratorixDoor, type CuratorixDoorProps } from "../door/CuratorixDoor";
import { FindMediaProvider } from "../media/FindMediaProvider";
import { FriendShelfPage } from "./FriendShelfPage";
import { LibraryHub } from "./LibraryHub";
import { PickShelfPage } from "./PickShelfPage";
import {
  drawnRoutes,
  followToShelf,
  goBack,
  openPage,
  openShelf,
  type Route,
  routeKey,
  showsPlaceBar,
} from "./routes";
import { ShelfPage } from "./ShelfPage";
import { useCollections } from "./use-collections";
import { useFriendShares } from "./use-friend-shares";
import { type FindPick, usePicking } from "./use-picking";
import { useRoutes } from "./use-routes";
import { shelvesKey } from "./use-shelf";

/**
 * Taken from the door's own props, so the two can't drift apart.
 */
type DoorWays = Pick<
  CuratorixDoorProps,
  "onOpenContentWriter" | "onOpenWriterOperation" | "onOpenWriterContact"
>;

interface CuratorixScreenProps extends Session, DoorWays {
  /** Opens this find; back from it leaves the screen. */
  startFindId?: string;
  /** Has the user choose finds in place of opening them. */
  pick?: FindPick;
  onBack: () => void;
  onOpenReelCreator?: () => void;
  onOpenAnalysis?: (packId: string) => void;
  onCreateRoomFromTag?: (tag: string) => void;
  /** Hears whether the app's place bar may show. */
  onChrome?: (visible: boolean) => void;
}

/** What the user has saved, from the first page down to a single find. */
export function CuratorixScreen(props: CuratorixScreenProps) {
  const { apiBaseUrl, deviceKey, startFindId } = props;
  // Another account and another find begin anew.
  return (
    <FindMediaProvider apiBaseUrl={apiBaseUrl} token={deviceKey}>
      <Curatorix key={JSON.stringify([apiBaseUrl, deviceKey, startFindId])} {...props} />
    </FindMediaProvider>
  );
}

function Curatorix({ apiBaseUrl, deviceKey, startFindId, pick, ...lead }: CuratorixScreenProps) {
  const session = { apiBaseUrl, deviceKey };
  // The first routes are worked out from `startFindId` at mount. Another id reaches them because
  // the key in `CuratorixScreen` mounts this component anew.
  const { routes, direction, go } = useRoutes(() =>
    startFindId ? [{ kind: "find", findId: startFindId }] : [],
  );
  const isFirstPage = showsPlaceBar(routes);
  const collections = useCollections(session);
  // Friend shares are wanted only on the first page, and not while the user is picking.
  const shares = useFriendShares(session, isFirstPage && !pick);
  const picking = usePicking(pick);

  const { onChrome } = lead;
  const barShown = isFirstPage && !pick;
  // Tells the app at mount and whenever the answer changes; a new `onChrome` function is told as
  // well.
  useEffect(() => onChrome?.(barShown), [onChrome, barShown]);

  const open = (route: Route) => go((from) => openPage(from, route));
  const openFind = (findId: string) => open({ kind: "find", findId });
  const toShelf = (shelf: string) => go((from) => openShelf(from, shelf));
  // Takes the find off the cached shelf lists before going to its new shelf, so the old one
  // doesn't go on showing it.
  const followFind = (findId: string, shelf: string) => {
    removeItem(shelvesKey(session), findId);
    go((from) => followToShelf(from, shelf));
  };
  // When `goBack` finds no earlier page, back leaves the whole screen. It is told whether the
  // screen began at a find, as back from there leads out and not to the first page.
  const back = () => {
    const before = goBack(routes, startFindId !== undefined);
    if (before) go(() => before);
    else lead.onBack();
  };
  // Only a share of kind "find" that also has an id opens a find; everything else opens as a
  // friend's shelf, titled "Shelf" if it has no name.
  const openShare = ({ id, kind, find_id, shelf_name }: FriendShare) =>
    kind === "find" && find_id
      ? openFind(find_id)
      : open({ kind: "friendShelf", shareId: id, title: shelf_name || "Shelf" });
  // " #Slow Food " becomes "slow food". A lone "#" leaves nothing, and then no room is made.
  const createRoom = (tag: string) => {
    const name = tag.trim().replace(/^#/, "").toLowerCase();
    if (name) lead.onCreateRoomFromTag?.(name);
  };

  // Shared by the hub and the door. An error of the friend shares is shown ahead of one of the
  // collections.
  const firstPage = {
    error: shares.error || collections.error,
    inbox: { ...shares.inbox, onOpenFriendShare: openShare },
    // While picking, the second entry is just `false`, which `Promise.all` lets through, so only
    // the collections reload.
    onPullRefresh: () => Promise.all([collections.reload(), !pick && shares.reload()]),
    onBack: back,
  };
  // Serves two places: the "library" route, and the first page while picking.
  const hub = () => (
    <LibraryHub
      {...firstPage}
      session={session}
      collections={collections}
      picking={picking}
      onOpenSearch={() => open({ kind: "search" })}
      onOpenFind={openFind}
      onOpenShelf={toShelf}
    />
  );
  const door = () => {
    // The hub takes `inbox` as one prop, but the door takes its fields one by one, so it is split
    // off here.
    const { inbox, ...page } = firstPage;
    return (
      <CuratorixDoor
        {...session}
        {...page}
        {...inbox}
        collections={collections.cards}
        onOpenAnalyzer={lead.onOpenReelCreator}
        onOpenAnalysis={(packId) => lead.onOpenAnalysis?.(packId)}
        onOpenContentWriter={lead.onOpenContentWriter}
        onOpenWriterOperation={lead.onOpenWriterOperation}
        onOpenWriterContact={lead.onOpenWriterContact}
        onOpenCollections={() => go(() => [{ kind: "library" }])}
        onOpenCollection={toShelf}
      />
    );
  };

  function draw(route: Route | undefined): ReactNode {
    // No route at all lands in `default`, which is the first page.
    switch (route?.kind) {
      case "shelf": {
        const page = { session, shelf: route.shelf, onBack: back };
        // The same route gives a page to choose from or one to open finds from, depending on
        // `picking`.
        return picking ? (
          <PickShelfPage {...page} picking={picking} />
        ) : (
          <ShelfPage
            {...page}
            shelves={collections.summaries}
            onOpenFind={openFind}
            onMoved={followFind}
          />
        );
      }
      case "find":
        return (
          <FindDetailScreen
            {...session}
            findId={route.findId}
            shelves={collections.summaries}
            onBack={back}
            onChanged={() => markLibraryChanged(deviceKey)}
            onMovedToShelf={(shelf) => followFind(route.findId, shelf)}
            onCreateRoom={createRoom}
          />
        );
      case "friendShelf":
        return <FriendShelfPage {...route} session={session} onBack={back} onOpenFind={openFind} />;
      case "search":
        return (
          <GlowPage title="Search" onBack={back}>
            <View style={styles.note}>
              <EmptyNote title="This part of the app isn't built yet." />
            </View>
          </GlowPage>
        );
      case "library":
        return hub();
      default:
        return pick ? hub() : door();
    }
  }

  // Undefined when there are no routes. Every drawn page other than this one gets `coveredPage`.
  const top = routes.at(-1);
  return (
    <ScreenTransition routeKey={routeKey(top)} direction={direction} enter={false}>
      {drawnRoutes(routes).map((route) => (
        <View
          key={routeKey(route)}
          {...(route !== top && coveredPage)}
          style={[styles.page, route !== top && coveredPage.style]}
        >
          {draw(route)}
        </View>
      ))}
    </ScreenTransition>
  );
}

/**
 * The pages fill the same space, so they lie over each other during a transition.
 */
const styles = StyleSheet.create({ page: StyleSheet.absoluteFill, note: { padding: 20 } });
