/*
 * Holds the state of the rooms area: the stack of routes, the question to join and the draft of a
 * new room. `useStart` turns what the props ask for into moves of the stack or into the question,
 * and presses in the pages come back through RoomsPage as moves of the same stack. Each drawn
 * route gets a layer of its own, covered unless it is the top one. The question is no page of the
 * stack but lies beside it.
 */
import { useEffect, useState } from "react";
import { useSteady } from "../platform/steady";
import { FindMediaProvider } from "../services/find-media/FindMediaProvider";
import type { Session } from "../services/http/session";
import type { RoomListItem } from "../services/rooms/room-records";
import { hasJoined } from "../services/rooms/room-roles";
import { PageLayer } from "../ui/PageLayer";
import { ScreenTransition } from "../ui/ScreenTransition";
import { useStack } from "../ui/use-stack";
import { useNewRoom } from "./compose/use-new-room";
import { type JoinPrompt, JoinRoomDialog } from "./join/JoinRoomDialog";
import { useStart } from "./join/use-start";
import { RoomsPage } from "./RoomsPage";
import {
  drawnPages,
  firstRoute,
  goBack,
  movingPage,
  type RoomsRoute,
  type RoomsStart,
  routeKey,
  showsHub,
  showsPlaceBar,
  topOf,
  without,
} from "./routes";

export interface RoomsScreenProps extends Session, RoomsStart {
  onBack: () => void;
  onOpenFind: (findId: string) => void;
  /** Hears whether the app's place bar may show. */
  onChrome?: (visible: boolean) => void;
}

/** The user's rooms, from the list of them down to a single one. */
export function RoomsScreen(props: RoomsScreenProps) {
  // The key below is the pair written as JSON, so two different pairs can't run together into one
  // text, as "a" with "bc" and "ab" with "c" would.
  const { apiBaseUrl, deviceKey } = props;
  // Another account begins anew.
  return (
    <FindMediaProvider apiBaseUrl={apiBaseUrl} deviceKey={deviceKey}>
      <Rooms key={JSON.stringify([apiBaseUrl, deviceKey])} {...props} />
    </FindMediaProvider>
  );
}

function Rooms(props: RoomsScreenProps) {
  const { apiBaseUrl, deviceKey, onBack, onOpenFind, onChrome, ...asked } = props;
  const session = { apiBaseUrl, deviceKey };
  const { pages: routes, direction, go } = useStack([firstRoute(asked)]);
  // May be set while a room is open; it is drawn only once the hub shows, so the question waits
  // and isn't lost.
  const [prompt, setPrompt] = useState<JoinPrompt | null>(null);
  const start = useStart({ session, asked, routes, go, offer: setPrompt });
  const top = topOf(routes);
  // The draft is kept here and not in the form, so it outlasts the way to the picker and back.
  const newRoom = useNewRoom(session, top.kind === "compose", asked.startTag);

  const barShown = showsPlaceBar(routes) && !prompt;
  useEffect(() => onChrome?.(barShown), [onChrome, barShown]);

  const { open, choose } = useSteady({
    open(route: RoomsRoute) {
      start.complain("");
      go((from) => [...from, route]);
    },
    /** Opens a room that was found in the list or by the search, or has the user join it first. */
    choose(room: RoomListItem, inviteToken?: string) {
      // Takes the search off the stack first: the way back from the room then skips it, and the
      // question, which shows only with the hub, isn't held up behind it.
      go((from) => without(from, "search"));
      if (hasJoined(room.role)) open({ kind: "room", id: room.id });
      else setPrompt({ room, inviteToken });
    },
  });

  return (
    <ScreenTransition routeKey={routeKey(movingPage(routes))} direction={direction} enter={false}>
      {drawnPages(routes).map((route) => (
        <PageLayer key={route.kind} isCovered={route !== top}>
          <RoomsPage
            session={session}
            route={route}
            start={start}
            askedAt={asked.askedAt}
            // Not again to who comes back.
            asksWhereToPlay={asked.start === "quick" && direction === "forward"}
            newRoom={newRoom}
            go={go}
            open={open}
            choose={choose}
            onBack={() => (routes.length > 1 ? go(goBack) : onBack())}
            onOpenFind={onOpenFind}
          />
        </PageLayer>
      ))}
      {prompt && showsHub(routes) && (
        <JoinRoomDialog
          session={session}
          prompt={prompt}
          onCancel={() => setPrompt(null)}
          onJoined={(id) => {
            // Without this the question would still be set and would show again as soon as the
            // user came back to the hub.
            setPrompt(null);
            open({ kind: "room", id });
          }}
        />
      )}
    </ScreenTransition>
  );
}
