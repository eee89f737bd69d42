import { useEffect, useState } from "react";
import { createStore, useStore } from "../../../platform/store";
import { createDeeds } from "../../../services/deeds";
import { ApiError } from "../../../services/http/api-error";
import type { Session } from "../../../services/http/session";
import {
  type FrameReport,
  loadZoneFights,
  reportFrame,
  type ToldFights,
  type ZoneFights,
} from "../../core/clients/zone-fights-client";
import { useLiveRecord } from "../../core/live/use-live-record";
import { clockLead } from "./fight-clock";
import { lookEvery } from "./next-look";
import type { IsTold } from "./told-deeds";
import { useTurnLook } from "./use-turn-look";

const zoneDeeds = createDeeds<ZoneFights>();

/** What must not be done twice in the fights of a zone. */
export interface ZoneDeed<What> {
  /** All that is sent, and to what end. */
  what: What;
  write: (what: What) => Promise<ToldFights>;
  isTold: IsTold;
  /** Hears of it also when its answer was lost. */
  onDone: () => void;
}

/**
 * The fights of a zone, as the server tells them again and again. Who reads them is drawn anew only when
 * something has happened.
 */
export function useZoneFights(session: Session, zoneId: string) {
  /** How far the server's clock is ahead of the phone's, in ms; null until it has told its time. */
  const [lead] = useState(() => createStore<number | null>(null));
  const deeds = zoneDeeds(session, zoneId);
  const timed = async (answer: Promise<ToldFights>): Promise<ZoneFights> => {
    const { server_now, ...fights } = await answer;
    lead.set(clockLead(lead.get(), server_now, Date.now()));
    return fights;
  };
  const read = () => timed(loadZoneFights(session, zoneId));
  const { value: fights, ...live } = useLiveRecord<ZoneFights | undefined>(
    undefined,
    read,
    lookEvery,
  );
  useTurnLook(fights?.current, lead, live);
  // Only what shows tells of a lost answer: who doesn't see their pulses sent would send them again.
  useEffect(() => {
    if (fights) deeds.hear(fights);
  }, [deeds, fights]);

  const look = async () => {
    const now = await read();
    live.show(now);
    return now;
  };

  /**
   * Who is refused has often missed how the fights went on: the same turn looks how they stand. It must
   * be the same one, since the next move follows at once and nobody reads the fights meanwhile.
   */
  async function change(write: () => Promise<unknown>) {
    let refusal: unknown = null;
    const unlessRefused = async (failed: unknown) => {
      if (!(failed instanceof ApiError && failed.status >= 400)) throw failed;
      refusal = failed;
      await look().catch(() => {
        throw failed;
      });
    };
    await live.change(async () => {
      await write().catch(unlessRefused);
      return live.record.get();
    });
    if (refusal) throw refusal;
  }

  return {
    /** Undefined until the first answer. */
    fights,
    /** By the server's clock, at a moment of the phone's. */
    serverTime: (now: number) => now + (lead.get() ?? 0),
    hasFailed: useStore(live.failure) !== null,
    report: (matchId: string, move: FrameReport) =>
      change(async () => live.show(await timed(reportFrame(session, zoneId, matchId, move)))),
    once: <What>({ what, write, isTold, onDone }: ZoneDeed<What>) =>
      change(async () => {
        const now = await deeds.once({
          what,
          before: live.record.get,
          look,
          send: (meant) => timed(write(meant)),
          find: (now, before) => (isTold(now, before) ? now : null),
          onDone,
        });
        live.show(now);
      }),
  };
}

export type LiveFights = ReturnType<typeof useZoneFights>;
