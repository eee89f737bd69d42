import { useEffect, useEffectEvent, useId, useState } from "react";
import { moveOn, moveOnTo } from "../../platform/moved-on";
import { useSteady } from "../../platform/steady";
import { createStore, useStore } from "../../platform/store";
import { isShutOut } from "../../services/http/api-error";
import { failureText } from "../../services/http/failure-text";
import type { Session } from "../../services/http/session";
import { useAnswer } from "../../services/server-data/use-answer";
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
  function show(found: PrivateZone): void {
    const live: OpenedZone = createLiveRecord(found, async () => {
      const now = await loadZone(session, found.id);
      // The user's other phone may have gone in: at the door of this one they press first.
      return live.record.get().you_are_inside ? now : { ...now, you_are_inside: false };
    });
    reopen(live);
  }

  const [wantedId, setWantedId] = useState(firstZoneId);
  const first = useAnswer({
    // Each opening begins with the zone as it is by then.
    queryKey: [session.deviceKey, "first zone", wantedId, useId()],
    enabled: wantedId !== "",
    ask: () => loadZone(session, wantedId).then((found) => ({ found }), unlessShutOut),
    failed: "Could not open the zone",
    gcTime: 0,
  });
  const settle = useEffectEvent((told: { found: PrivateZone } | { refusal: unknown }) => {
    setWantedId("");
    if ("found" in told) show(told.found);
    else setNotFound(told.refusal);
  });
  useEffect(() => {
    if (first.answer) settle(first.answer);
  }, [first.answer]);

  /** What is still on its way for the zone then changes nothing on screen. */
  function close() {
    moveOn();
    reopen(null);
  }
  const { closeLeft } = useSteady({
    /** For an answer: by then the user may have gone on into another zone. */
    closeLeft(left: OpenedZone) {
      if (left === latest) close();
    },
  });

  return {
    opened,
    /** Why the room's other zones show in place of one that the user wanted or was in; "" without a reason. */
    whyNone: refusal ? failureText(refusal, "This zone is gone.") : "",
    /** As it is now. */
    zone: useStore<PrivateZone | null>(opened?.record ?? NO_ZONE),
    /** The zone that was asked for at the opening, while it is on its way; `error` is why it isn't here yet. */
    awaited: wantedId ? { error: first.error, tryAgain: first.reload } : null,
    open: (found: PrivateZone) =>
      moveOnTo(() => {
        setNotFound(null);
        show(found);
      }),
    close,
    closeLeft,
  };
}

function unlessShutOut(refusal: unknown) {
  if (!isShutOut(refusal)) throw refusal;
  return { refusal };
}
