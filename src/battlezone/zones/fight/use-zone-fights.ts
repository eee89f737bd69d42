import { useEffect, useRef } from "react";
import { useStore } from "../../../platform/store";
import { ApiError } from "../../../services/http/api-error";
import type { Session } from "../../../services/http/session";
import { useLiveRecord } from "../../core/live/use-live-record";
import {
  type FrameReport,
  loadZoneFights,
  reportFrame,
  type ZoneFights,
} from "../../core/zone-fights-client";
import { clockLead } from "./fight-clock";
import { lookEvery, untilTurn } from "./next-look";

interface FightsNow {
  fights: ZoneFights;
  /** How far the server's clock is ahead of the phone's, in ms. */
  clockLead: number;
}

/** The fights of a zone, as the server tells them again and again. */
export function useZoneFights(session: Session, zoneId: string) {
  const lead = useRef<number | null>(null);
  const timed = async (answer: Promise<ZoneFights>): Promise<FightsNow> => {
    const fights = await answer;
    const latest = clockLead(lead.current, fights.server_now, Date.now());
    lead.current = latest;
    return { fights, clockLead: latest };
  };
  const read = () => timed(loadZoneFights(session, zoneId));
  const { value, refresh, save, failure } = useLiveRecord<FightsNow | null>(null, read, (now) =>
    lookEvery(now?.fights),
  );

  useEffect(() => {
    const wait = value && untilTurn(value.fights.current, Date.now() + value.clockLead);
    if (wait === null) return;
    const timer = setTimeout(refresh, wait);
    return () => clearTimeout(timer);
  }, [value, refresh]);

  const change = (write: () => Promise<ZoneFights>) => save(() => timed(write()));

  /**
   * Nobody reads the fights while a move is on its way, and the next one follows at once: after a refusal
   * the same turn looks how they stand.
   */
  const report = async (matchId: string, move: FrameReport) => {
    let refusal: ApiError | null = null;
    await change(async () => {
      try {
        return await reportFrame(session, zoneId, matchId, move);
      } catch (failed) {
        if (!(failed instanceof ApiError && failed.status >= 400)) throw failed;
        refusal = failed;
        return loadZoneFights(session, zoneId);
      }
    });
    if (refusal) throw refusal;
  };

  return {
    /** Undefined until the first answer. */
    fights: value?.fights,
    clockLead: value?.clockLead ?? 0,
    hasFailed: useStore(failure) !== null,
    change,
    report,
  };
}

export type LiveFights = ReturnType<typeof useZoneFights>;
