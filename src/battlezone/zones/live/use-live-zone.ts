import { useEffect, useEffectEvent } from "react";
import { useStore } from "../../../platform/store";
import { hasEnded, onSignOut } from "../../../services/http/ended-sessions";
import type { Session } from "../../../services/http/session";
import { onUserHere, useReturn } from "../../../ui/user-here";
import { leaveZone } from "../../core/clients/zones-client";
import { useLiveValue } from "../../core/live/use-live-record";
import type { OpenedZone } from "../use-opened-zone";
import { inZoneTurn } from "../zone-turns";

const PAUSE_MS = 4000;

/**
 * The zone that the user is in, as it is now. Whoever puts the app away has left it, unless the server waits for
 * them in a fight.
 */
export function useLiveZone(session: Session, opened: OpenedZone, isLeaving: boolean) {
  const { record, change, refresh, failure } = opened;
  const zone = useLiveValue(opened, () => (isLeaving ? null : PAUSE_MS));
  const { id } = zone;

  const goAway = useEffectEvent(() => inZoneTurn(session, id, () => leaveZone(session, id, true)));
  useEffect(() => {
    const stop = onUserHere((isHere) => {
      if (isHere) return;
      // It waits for no other change of the zone: the phone may fall asleep at any moment.
      const left = goAway().catch(() => record.get());
      // A phone that slept hears the answer on the return, when it is long out of date.
      void change(() => left).then(refresh);
    });
    return () => {
      stop();
      // However it closes, nobody is left inside unseen.
      if (record.get().you_are_inside && !hasEnded(session)) goAway().catch(() => {});
    };
  }, [session, record, change, refresh]);
  useEffect(() => onSignOut(session, () => goAway()), [session]);

  const { isBack, needsGoOn } = useReturn();
  const standOutside = useEffectEvent(async () => {
    const now = await goAway().catch(() => record.get());
    return { ...now, you_are_inside: false };
  });
  useEffect(() => {
    // After long away the user goes in again by a press, and is seen and heard from then on.
    if (needsGoOn) void change(() => standOutside());
  }, [needsGoOn, change]);

  return { zone, isOutOfReach: useStore(failure) !== null, isBack };
}
