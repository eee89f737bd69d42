import { useEffect } from "react";
import { useStore } from "../../../platform/store";
import { createDeeds } from "../../../services/deeds";
import { ApiError } from "../../../services/http/api-error";
import type { Session } from "../../../services/http/session";
import {
  type FrameReport,
  loadZoneFights,
  reportFrame,
  type ZoneFights,
} from "../../core/clients/zone-fights-client";
import { useLiveRecord } from "../../core/live/use-live-record";
import { lookBeneath, lookEvery, lookOutside } from "./next-look";
import type { IsTold } from "./told-deeds";
import { useChangeLook } from "./use-change-look";

const zoneDeeds = createDeeds<ZoneFights>();

/** What must not be done twice in the fights of a zone. */
export interface ZoneDeed<What> {
  /** All that is sent, and to what end. */
  what: What;
  write: (what: What) => Promise<ZoneFights>;
  isTold: IsTold;
  /** Hears of it also when its answer was lost. */
  onDone: () => void;
}

/**
 * The fights of a zone, as the server tells them again and again. Who reads them is drawn anew only when
 * something has happened.
 */
export function useZoneFights(session: Session, zoneId: string, isInside: boolean) {
  const deeds = zoneDeeds(session, zoneId);
  const { value: fights, ...live } = useLiveRecord<ZoneFights | undefined, ZoneFights>(
    undefined,
    () => loadZoneFights(session, zoneId),
    isInside ? lookEvery : lookOutside,
    lookBeneath,
  );
  useChangeLook(fights?.current, live);
  // Only what shows tells of a lost answer: who doesn't see their pulses sent would send them again.
  useEffect(() => {
    if (fights) deeds.hear(fights);
  }, [deeds, fights]);

  /**
   * Who is refused has often missed how the fights went on: the same turn looks how they stand. It must
   * be the same one, since the next move follows at once and nobody reads the fights meanwhile.
   */
  async function change(write: () => Promise<unknown>) {
    let refusal: unknown = null;
    const unlessRefused = async (failed: unknown) => {
      if (!(failed instanceof ApiError && failed.status >= 400)) throw failed;
      refusal = failed;
      await live.look().catch(() => {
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
    hasFailed: useStore(live.failure) !== null,
    report: (matchId: string, move: FrameReport) =>
      change(async () => live.show(await reportFrame(session, zoneId, matchId, move))),
    once: <What>({ what, write, isTold, onDone }: ZoneDeed<What>) =>
      change(async () => {
        const now = await deeds.once({
          what,
          before: live.record.get,
          look: live.look,
          send: write,
          find: (now, before) => (isTold(now, before) ? now : null),
          onDone,
        });
        live.show(now);
      }),
  };
}

export type LiveFights = ReturnType<typeof useZoneFights>;
