import { useState } from "react";
import { untilMovedOn } from "../../platform/moved-on";
import { answerOrLook } from "../../services/answer-or-look";
import { createDeeds } from "../../services/deeds";
import { isGone } from "../../services/http/api-error";
import type { Session } from "../../services/http/session";
import { changeAnswer } from "../../services/server-data/changes";
import { useSaves } from "../../services/use-saves";
import {
  createZone,
  handHost,
  joinZone,
  leaveZone,
  listRoomZones,
  loadZone,
  type PrivateZone,
  type ZonePerson,
} from "../core/clients/zones-client";
import { releaseLiveVisit } from "../live-video/release-live-visit";
import type { NewZoneTold } from "./lobby/NewZone";
import { useOpenedZone } from "./use-opened-zone";
import { inZoneTurn } from "./zone-turns";
import { zoneView } from "./zone-view";

const newZones = createDeeds<PrivateZone[], PrivateZone>();

/** The zone of a room that is open, and what the user does to get in and out. */
export function useZoneVisit(session: Session, roomId: string, firstZoneId = "") {
  const place = useOpenedZone(session, firstZoneId);
  const { opened, zone, open, close, closeLeft } = place;
  /** The zone at whose door the user has switched the microphone on. */
  const [micId, setMicId] = useState("");
  /** The zone that the user has tried to leave. */
  const [leftId, setLeftId] = useState("");
  // The lobby is the room's.
  const { saving, error, save } = useSaves().about(zone?.id ?? roomId);
  // Who leaves doesn't wait for anything else.
  const busy = saving.at(-1) ?? "";
  const isLeaving = busy === "leave";

  /** Who has moved on meanwhile would stay inside unseen, and the zone would never end. */
  function stayUnlessMovedOn(): (entered: PrivateZone) => PrivateZone | Promise<PrivateZone> {
    const isWanted = untilMovedOn();
    return (entered) =>
      isWanted() ? entered : leaveZone(session, entered.id, true).catch(() => entered);
  }

  return {
    ...place,
    /** On the way out the door would flash up. */
    view: !zone ? "lobby" : isLeaving ? "inside" : zoneView(zone),
    startMic: zone?.id === micId,
    /** "create", "join", "leave", or the id of who is made a host; "" for nothing. Of what shows alone. */
    busy,
    error,
    create(zones: PrivateZone[] | undefined, ...[name, game, onDone]: NewZoneTold) {
      const createOnce = () =>
        newZones(session, roomId).once({
          what: { name, game },
          before: () => zones,
          look: () => listRoomZones(session, roomId),
          send: (plan) => createZone(session, roomId, plan.name, plan.game),
          find: (now, before) => now.find((zone) => isNewZone(zone, before, name, game)) ?? null,
          onDone,
        });
      const create = () => createOnce().then(stayUnlessMovedOn());
      void save("create", "Could not create the zone", create, open);
    },
    /** `withMic`: the microphone starts open. */
    enter(withMic = false) {
      if (!opened || !zone) return;
      setMicId(withMic ? zone.id : "");
      const stay = stayUnlessMovedOn();
      // Also once there is a line again: whoever still stands at the door would be inside unseen.
      const goIn = async () => {
        let isInside = false;
        const now = await opened.call(async () => {
          const told = await loadZone(session, zone.id);
          isInside = told.you_are_inside;
          return isInside ? stay(told) : told;
        });
        return isInside ? now : null;
      };
      const join = () => answerOrLook(() => joinZone(session, zone.id).then(stay), goIn);
      const joinInTurn = () => inZoneTurn(session, zone.id, join);
      void save("join", "Could not enter", () => opened.change(joinInTurn));
    },
    leave() {
      if (!opened || !zone) return;
      releaseLiveVisit();
      // Without a network, or on a slow one, nobody could get out: the second press leads on, and the closing
      // zone tells the server as soon as it can.
      if (isLeaving || (leftId === zone.id && error)) {
        close();
        return;
      }
      setLeftId(zone.id);
      const lookOutside = async () => {
        const now = await loadZone(session, zone.id);
        return now.you_are_inside ? null : now;
      };
      const goOut = () =>
        inZoneTurn(session, zone.id, () =>
          answerOrLook(() => leaveZone(session, zone.id), lookOutside),
        );
      const showLeft = (left: PrivateZone) => {
        opened.show(left);
        showInLobby(session, left);
      };
      const leave = () => goOut().then(showLeft, unlessGone);
      void save("leave", "Could not leave", leave, () => closeLeft(opened));
    },
    giveHost({ user_id }: ZonePerson) {
      if (!opened || !zone) return;
      const handOver = () =>
        opened.change(
          () => handHost(session, zone.id, user_id),
          ({ people }) => people.some((one) => one.user_id === user_id && one.is_host),
        );
      void save(user_id, "Could not name a host", handOver);
    },
  };
}

/** The lobby's next answers may still count the user, or not know of a zone that they have made. */
const showInLobby = (session: Session, left: PrivateZone): void =>
  changeAnswer<PrivateZone[]>([session.deviceKey, "zones", left.room_id], (zones) =>
    zones.some(({ id }) => id === left.id)
      ? zones.map((zone) => (zone.id === left.id ? left : zone))
      : [left, ...zones],
  );

function unlessGone(failure: unknown) {
  if (!isGone(failure)) throw failure;
}

const isNewZone = (zone: PrivateZone, before: PrivateZone[], name: string, game: string) =>
  zone.you_are_host &&
  zone.name === name &&
  zone.fight_type === game &&
  before.every(({ id }) => id !== zone.id);
