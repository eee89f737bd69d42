import { useEffect, useEffectEvent, useRef } from "react";
import { useStore } from "../../../platform/store";
import type { Session } from "../../../services/http/session";
import { reloadLists } from "../../../services/server-data/changes";
import { useLiveRecord } from "../../core/live/use-live-record";
import { onUserHere } from "../../core/user-here";
import { leaveZone, loadZone, type PrivateZone } from "../../core/zones-client";
import { inZoneTurn } from "../zone-turns";

const PAUSE_MS = 4000;

interface OpenedZone {
  session: Session;
  zone: PrivateZone;
  isLeaving: boolean;
  onZone: (zone: PrivateZone) => void;
}

/**
 * The zone that the user is in, as it is now. Who opened it holds the same record: each hears the other's
 * news. Whoever puts the app away has left the zone.
 */
export function useLiveZone({ session, zone: told, isLeaving, onZone }: OpenedZone) {
  const { id, room_id } = told;
  const { value: zone, ...live } = useLiveRecord(
    told,
    () => loadZone(session, id),
    () => (isLeaving ? null : PAUSE_MS),
  );

  const heard = useRef(told);
  const exchange = useEffectEvent(() => {
    if (told !== heard.current) {
      heard.current = told;
      // As a write, so that nothing that was read before takes its place.
      void live.save(async () => told);
    } else if (!isLeaving && zone !== told) {
      heard.current = zone;
      onZone(zone);
    }
  });
  // biome-ignore lint/correctness/useExhaustiveDependencies: each of them may have brought news
  useEffect(() => exchange(), [told, zone, isLeaving]);

  const goAway = useEffectEvent(() => inZoneTurn(session, id, () => leaveZone(session, id, true)));
  const close = useEffectEvent(async () => {
    await goAway();
    // The room's list was asked for before that, and may still count the user in.
    reloadLists([session.deviceKey, "zones", room_id]);
  });
  useEffect(() => {
    const stop = onUserHere((isHere) => {
      if (!isHere) live.save(() => goAway()).catch(() => {});
    });
    return () => {
      stop();
      // However it closes, nobody is left inside unseen.
      close().catch(() => {});
    };
  }, [live.save]);

  const isOutOfReach = useStore(live.failure) !== null;
  return { zone, save: live.save, isOutOfReach };
}
