import { useRef } from "react";
import { useStore } from "../../../platform/store";
import { ApiError } from "../../../services/http/api-error";
import type { Session } from "../../../services/http/session";
import { useLiveRecord } from "../../core/live/use-live-record";
import {
  type FrameReport,
  loadZoneFights,
  reportFrame,
  type ToldFights,
  type ZoneFights,
} from "../../core/zone-fights-client";
import { clockLead } from "./fight-clock";
import { lookEvery } from "./next-look";
import { useTurnLook } from "./use-turn-look";

interface FightsNow {
  fights: ZoneFights;
  /** How far the server's clock is ahead of the phone's, in ms. */
  clockLead: number;
}

/**
 * The fights of a zone, as the server tells them again and again. Who reads them is drawn anew only when
 * something has happened.
 */
export function useZoneFights(session: Session, zoneId: string) {
  const lead = useRef<number | null>(null);
  const timed = async (answer: Promise<ToldFights>): Promise<FightsNow> => {
    const { server_now, ...fights } = await answer;
    const latest = clockLead(lead.current, server_now, Date.now());
    lead.current = latest;
    return { fights, clockLead: latest };
  };
  const read = () => timed(loadZoneFights(session, zoneId));
  const { value, ...live } = useLiveRecord<FightsNow | null>(null, read, (now) =>
    lookEvery(now?.fights),
  );
  useTurnLook(value?.fights.current, value?.clockLead ?? 0, live);

  /**
   * Who is refused has often missed how the fights went on: the same turn looks how they stand. It must
   * be the same one, since the next move follows at once and nobody reads the fights meanwhile.
   */
  async function change(write: () => Promise<ToldFights>) {
    let refusal: unknown = null;
    const unlessRefused = async (failed: unknown) => {
      if (!(failed instanceof ApiError && failed.status >= 400)) throw failed;
      refusal = failed;
      return loadZoneFights(session, zoneId).catch(() => {
        throw failed;
      });
    };
    await live.save(() => timed(write().catch(unlessRefused)));
    if (refusal) throw refusal;
  }

  return {
    /** Undefined until the first answer. */
    fights: value?.fights,
    clockLead: value?.clockLead ?? 0,
    hasFailed: useStore(live.failure) !== null,
    change,
    report: (matchId: string, move: FrameReport) =>
      change(() => reportFrame(session, zoneId, matchId, move)),
  };
}

export type LiveFights = ReturnType<typeof useZoneFights>;
