/*
 * Chooses what a user sees of a room's private zones. useZoneVisit holds the state of the visit,
 * and the rest follows from it: a page for waiting or failure first, then the lobby while no zone
 * is open, or else the zone itself. An open zone shows one of four views, namely ended, empty,
 * enter or inside. Presses go back to the visit as calls such as open, enter, leave and close, and
 * the next view comes from there.
 */
import { useState } from "react";
import type { Session } from "../../services/http/session";
import { useLivePage } from "../../ui/live-pages";
import type { PrivateZone } from "../core/clients/zones-client";
import { useLiveValue } from "../core/live/use-live-record";
import { ScreenSlide } from "../core/look/ScreenSlide";
import { ZoneEmptyScreen } from "./enter/ZoneEmptyScreen";
import { ZoneEndedScreen } from "./enter/ZoneEndedScreen";
import { ZoneEnterScreen } from "./enter/ZoneEnterScreen";
import { FightEnd } from "./fight/plates/FightEnd";
import { useFightNews } from "./fight/use-fight-news";
import { useZoneFights } from "./fight/use-zone-fights";
import { ZoneLive } from "./live/ZoneLive";
import type { RoomPick } from "./lobby/NewZone";
import { ZoneLobbyScreen } from "./lobby/ZoneLobbyScreen";
import { ZonesFailed } from "./lobby/ZonesFailed";
import { ZonesOpening } from "./lobby/ZonesOpening";
import type { OpenedZone } from "./use-opened-zone";
import { useZoneVisit } from "./use-zone-visit";

interface PrivateZoneProps extends RoomPick {
  roomId: string;
  /** The zone to open first; without it the room's zones show, and a new one can be opened. */
  zoneId?: string;
  onClose: () => void;
}

/** The private zones of a room: the way into them, the one that the user is in, and the way out. */
export const PrivateZoneScreen = ({
  apiBaseUrl,
  deviceKey,
  ...props
}: PrivateZoneProps & Session) => (
  // Another account begins anew.
  <PrivateZones
    key={JSON.stringify([apiBaseUrl, deviceKey])}
    session={{ apiBaseUrl, deviceKey }}
    {...props}
  />
);

function PrivateZones({ zoneId, ...props }: PrivateZoneProps & { session: Session }) {
  // The parent builds a new session object on each render, so the first one is kept to give the
  // hooks a steady value. It can't go stale, since another address or key changes the parent's key
  // and mounts this anew.
  const [session] = useState(props.session);
  const visit = useZoneVisit(session, props.roomId, zoneId);
  const { awaited, opened, zone, view } = visit;
  // Has to come before the plain check of awaited below, which would otherwise show a failed wait
  // as one that still goes on.
  if (awaited?.error) {
    const { error, tryAgain } = awaited;
    return <ZonesFailed error={error} onTryAgain={tryAgain} onClose={props.onClose} />;
  }
  if (awaited) return <ZonesOpening onClose={props.onClose} />;
  return (
    <ScreenSlide routeKey={view} direction={zone ? "forward" : "back"}>
      {opened && zone ? (
        <Zone key={zone.id} {...{ session, visit, opened, zone }} />
      ) : (
        <ZoneLobbyScreen
          {...props}
          session={session}
          busy={visit.busy}
          error={visit.error}
          whyHere={visit.whyNone}
          onCreate={visit.create}
          onOpen={visit.open}
        />
      )}
    </ScreenSlide>
  );
}

/**
 * The pause between two reads of the zone while the user stands at its door.
 */
const DOOR_PAUSE_MS = 4000;

interface ZoneProps {
  session: Session;
  visit: ReturnType<typeof useZoneVisit>;
  opened: OpenedZone;
  zone: PrivateZone;
}

/**
 * Mounted under the zone's id, so the state of its hooks never passes from one zone to another.
 */
function Zone({ session, visit, opened, zone }: ZoneProps) {
  const { view, busy, error, close, enter } = visit;
  const isAtDoor = view === "enter" || view === "empty";
  // Who was away for a moment comes back to the door, and to their fight.
  useLivePage(view !== "ended");
  // Inside it is followed by who shows it.
  useLiveValue(opened, () => (isAtDoor ? DOOR_PAUSE_MS : null));
  // Called in every view, as hooks must be; the last argument tells it whether the user is inside.
  const live = useZoneFights(session, zone.id, view === "inside");
  const news = useFightNews(live.fights);
  const ended = { zone, news: <FightEnd {...news} />, onBack: close };
  // Only a join makes the door's button busy. Other work, such as a leave, doesn't.
  const door = { ...ended, error, isEntering: busy === "join" };
  switch (view) {
    case "ended":
      return <ZoneEndedScreen {...ended} />;
    case "empty":
      // This door has no switch for the microphone, so enter is called without a choice; the
      // wrapper also keeps it from being handed anything by the press.
      return <ZoneEmptyScreen {...door} onEnter={() => enter()} />;
    case "enter":
      return <ZoneEnterScreen {...door} onEnter={enter} />;
    case "inside":
      return (
        <ZoneLive
          {...{ session, opened, live, news, error, busy }}
          startMic={visit.startMic}
          onLeave={visit.leave}
          onGiveHost={visit.giveHost}
        />
      );
  }
}
