/*
 * Draws one page of the rooms area: a switch over the route's kind picks the screen and ties its
 * callbacks to moves on the stack of routes. It keeps no state; the stack, the draft of a new room
 * and the errors of the start live in RoomsScreen, which draws this once for each page on show.
 * Plain steps forward go through `open`, while moves that rewrite the stack hand over a function
 * of the present routes. A room that the user may not have joined yet goes through `choose`, which
 * can end in the question to join.
 */
import { CuratorixScreen } from "../curatorix/CuratorixScreen";
import type { Session } from "../services/http/session";
import type { RoomListItem } from "../services/rooms/room-records";
import { SearchScreen } from "../social/search/SearchScreen";
import { RoomChatsScreen } from "./chats/RoomChatsScreen";
import { ComposeRoom } from "./compose/ComposeRoom";
import type { NewRoom } from "./compose/use-new-room";
import { RoomsHub } from "./hub/RoomsHub";
import { ZonePage } from "./hub/ZonePage";
import type { useStart } from "./join/use-start";
import { RoomScreen } from "./room/RoomScreen";
import { HUB, moveZone, type RoomsRoute, type RoomsRoutes, without } from "./routes";

interface RoomsPageProps {
  session: Session;
  route: RoomsRoute;
  start: ReturnType<typeof useStart>;
  askedAt?: number;
  asksWhereToPlay: boolean;
  newRoom: NewRoom;
  go: (change: (routes: RoomsRoutes) => RoomsRoutes) => void;
  open: (route: RoomsRoute) => void;
  /**
   * Unlike `open`, this looks at the user's role first: a room they haven't joined leads to the
   * question to join, and the invite token goes along to it.
   */
  choose: (room: RoomListItem, inviteToken?: string) => void;
  onBack: () => void;
  onOpenFind: (findId: string) => void;
}

/** The page of the rooms area that is on top, and where it leads. */
export function RoomsPage(props: RoomsPageProps) {
  const { session, route, start, newRoom, go, open, choose, onBack, onOpenFind } = props;
  const openRoom = (id: string) => open({ kind: "room", id });

  switch (route.kind) {
    case "rooms":
      return (
        <RoomsHub
          session={session}
          error={start.error || newRoom.failure}
          pickZone={props.asksWhereToPlay}
          onBack={onBack}
          onOpen={choose}
          onOpenShare={({ room_id }) => room_id && openRoom(room_id)}
          onOpenZone={({ id, room_id }) => open({ kind: "zone", roomId: room_id, zoneId: id })}
          onOpenSearch={() => open({ kind: "search" })}
          onCreate={() => open({ kind: "compose" })}
          onCreateZone={({ id }) => open({ kind: "zone", roomId: id })}
          onRefresh={() => {
            // Both are told, since the hub shows the start's error or else the new room's: with
            // only the first one told, a failure of the second would still stand there.
            start.complain("");
            newRoom.complain("");
          }}
        />
      );
    case "room":
      // The key mounts a fresh screen for another room, so nothing of the last one is carried
      // over. The same room asked for again keeps its screen and only gets a new `askedAt`.
      return (
        <RoomScreen
          key={route.id}
          {...session}
          roomId={route.id}
          askedAt={props.askedAt}
          onBack={onBack}
          onOpened={() => start.onRoomOpened(route.id)}
          onOpenFind={onOpenFind}
        />
      );
    case "chats":
      return <RoomChatsScreen {...session} onBack={onBack} onOpenRoom={openRoom} />;
    // A created room replaces the stack by the hub with that room on it, so the way back leads to
    // the hub and not to the form that was just sent.
    case "compose":
      return (
        <ComposeRoom
          newRoom={newRoom}
          onViewAll={() => open({ kind: "pick" })}
          onCreated={(id) => go(() => [HUB, { kind: "room", id }])}
          onBack={onBack}
        />
      );
    case "pick":
      return (
        <CuratorixScreen
          {...session}
          pick={{
            onDone(finds) {
              // The finds go into the draft, which RoomsScreen holds, so they are there for the
              // compose page that then becomes the whole stack.
              newRoom.addFinds(finds);
              go(() => [{ kind: "compose" }]);
            },
          }}
          onBack={() => go((routes) => without(routes, "pick"))}
        />
      );
    // A selected room is passed on alone, so that no second argument is taken for an invite token;
    // `onInviteRoom` is `choose` itself and does hand its token on.
    case "search":
      return (
        <SearchScreen
          {...session}
          source="rooms"
          onBack={onBack}
          onSelectRoom={(room) => choose(room)}
          onInviteRoom={choose}
        />
      );
    // `zoneId` is missing when the hub's `onCreateZone` leads here, with only the room known.
    case "zone":
      return (
        <ZonePage
          session={session}
          roomId={route.roomId}
          zoneId={route.zoneId}
          onSelectRoom={(id) => go((routes) => moveZone(routes, id))}
          onClose={onBack}
        />
      );
  }
}
