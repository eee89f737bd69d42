import { useEffect, useRef, useState } from "react";
import { ApiError } from "../../services/http/api-error";
import type { Session } from "../../services/http/session";
import { useSaves } from "../../services/use-saves";
import {
  createZone,
  handHost,
  joinZone,
  leaveZone,
  loadZone,
  type PrivateZone,
  type ZonePerson,
} from "../core/zones-client";
import { releaseLiveVisit } from "../live-video/release-live-visit";
import { inZoneTurn } from "./zone-turns";

/** The zone of a room that is open, and what the user does to get in and out. */
export function useZoneVisit(session: Session, roomId: string, firstZoneId = "") {
  const [zone, setZone] = useState<PrivateZone | null>(null);
  const [isLookedFor, setLookedFor] = useState(firstZoneId !== "");
  const [startMic, setStartMic] = useState(false);
  const [deed, setDeed] = useState("");
  const { saving, error, complain, save } = useSaves();
  const busy = saving[0] ?? "";

  const hasClosed = useRef(false);
  useEffect(() => {
    hasClosed.current = false;
    return () => {
      hasClosed.current = true;
    };
  }, []);

  // biome-ignore lint/correctness/useExhaustiveDependencies: only what was asked for at the opening counts
  useEffect(() => {
    if (!firstZoneId) return;
    loadZone(session, firstZoneId)
      .then(setZone, () => {
        // It is gone: the room's other zones show.
      })
      .finally(() => setLookedFor(false));
  }, []);

  function show(next: PrivateZone | null) {
    complain("");
    setZone(next);
  }

  /** One thing at a time. */
  function act(key: string, failed: string, job: () => Promise<PrivateZone | null>) {
    if (busy) return;
    setDeed(key);
    void save(key, failed, job, show);
  }

  /** Who closed the page meanwhile would stay inside unseen, and the zone would never end. */
  async function unlessClosed(entered: PrivateZone): Promise<PrivateZone> {
    if (hasClosed.current) await leaveZone(session, entered.id, true);
    return entered;
  }

  return {
    zone,
    /** The zone that was asked for at the opening is on its way. */
    isLookedFor,
    startMic,
    /** "create", "join", "leave", or the id of who is made a host; "" for nothing. */
    busy,
    error,
    open: show,
    close: () => show(null),
    create: (name: string, game: string) =>
      act("create", "Could not create the zone", async () =>
        unlessClosed(await createZone(session, roomId, name, game)),
      ),
    /** `withMic` says how the microphone starts; else it starts as the last time. */
    enter(withMic = startMic) {
      if (!zone) return;
      setStartMic(withMic);
      act("join", "Could not enter", () =>
        inZoneTurn(session, zone.id, async () => unlessClosed(await joinZone(session, zone.id))),
      );
    },
    leave() {
      if (!zone || busy) return;
      releaseLiveVisit();
      // Without a network nobody could get out: the second press leads on, and the closing zone tells
      // the server as soon as it can.
      if (deed === "leave" && error) {
        show(null);
        return;
      }
      act("leave", "Could not leave", async () => {
        await inZoneTurn(session, zone.id, () => leaveZone(session, zone.id)).catch(unlessGone);
        return null;
      });
    },
    giveHost({ user_id }: ZonePerson) {
      if (!zone) return;
      act(user_id, "Could not name a host", () => handHost(session, zone.id, user_id));
    },
    /** What the zone tells of itself while the user is inside. */
    follow(next: PrivateZone) {
      // The door would flash up on the way out.
      if (busy !== "leave") show(next);
    },
  };
}

function unlessGone(failure: unknown) {
  if (!(failure instanceof ApiError && failure.status === 404)) throw failure;
}
