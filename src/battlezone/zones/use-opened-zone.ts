import { useEffect, useState } from "react";
import { createStore, useStore } from "../../platform/store";
import { turn, turnTo, untilTurned } from "../../platform/turns";
import { isShutOut } from "../../services/http/api-error";
import { failureText } from "../../services/http/failure-text";
import type { Session } from "../../services/http/session";
import { loadZone, type PrivateZone } from "../core/clients/zones-client";
import { createLiveRecord, type LiveRecord } from "../core/live/live-record";

/** A zone from its door to the way out: whoever follows or changes it does so on this one record. */
export type OpenedZone = LiveRecord<PrivateZone>;

const NO_ZONE = createStore<PrivateZone | null>(null);
const NO_FAILURE = createStore<unknown>(null);

/** The zone of a room that is open, if one is. `firstZoneId` is opened at the start. */
export function useOpenedZone(session: Session, firstZoneId: string) {
  const [latest, reopen] = useState<OpenedZone | null>(null);
  // Who was put out of the room, or whose zone is gone, is inside no more.
  const failure = useStore(latest?.failure ?? NO_FAILURE);
  const opened = isShutOut(failure) ? null : latest;
  const [notFound, setNotFound] = useState<unknown>(null);
  const refusal = [failure, notFound].find(isShutOut);
  const [isLookedFor, setLookedFor] = useState(firstZoneId !== "");
  const open = (found: PrivateZone) =>
    turnTo(() => {
      setNotFound(null);
      reopen(createLiveRecord(found, () => loadZone(session, found.id)));
    });

  // biome-ignore lint/correctness/useExhaustiveDependencies: only what was asked for at the opening counts
  useEffect(() => {
    if (!firstZoneId) return;
    const isAwaited = untilTurned();
    loadZone(session, firstZoneId)
      .then((found) => isAwaited() && open(found), setNotFound)
      .finally(() => setLookedFor(false));
  }, []);

  return {
    opened,
    /** Why the room's other zones show in place of one that the user wanted or was in; "" without a reason. */
    whyNone: refusal ? failureText(refusal, "This zone is gone.") : "",
    /** As it is now. */
    zone: useStore<PrivateZone | null>(opened?.record ?? NO_ZONE),
    /** The zone that was asked for at the opening is on its way. */
    isLookedFor,
    open,
    /** What is still on its way for the zone then changes nothing on screen. */
    close() {
      turn();
      reopen(null);
    },
  };
}
