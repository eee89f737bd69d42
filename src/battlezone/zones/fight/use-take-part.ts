import type { Session } from "../../../services/http/session";
import { tellDone } from "../../../services/tell-done";
import {
  acceptOffer,
  declineOffer,
  readyForMatch,
  sendOffer,
  sendPulse,
  withdrawOffer,
  type ZoneOffer,
} from "../../core/clients/zone-fights-client";
import { askFightMedia } from "../../core/fight-media";
import { useZoneSaves } from "../../core/use-zone-saves";
import {
  hasAccepted,
  hasChallenged,
  hasDeclined,
  hasSentPulse,
  hasWithdrawn,
  isReady,
} from "./told-deeds";
import type { LiveFights, ZoneDeed } from "./use-zone-fights";

/**
 * How the user takes part in the fights of a zone, as a fighter or with pulse on one: one thing at a time.
 * `onDone` hears of each success.
 */
export function useTakePart(
  session: Session,
  zoneId: string,
  { once }: LiveFights,
  onDone: () => void,
) {
  const { busy, error, complain, about } = useZoneSaves();
  const run = <What extends object>({
    whom,
    key,
    failed,
    told,
    prepare,
    ...deed
  }: PartTaken<What>) =>
    about(whom).save(
      key,
      failed,
      async () => {
        // The fights are followed on meanwhile.
        await prepare?.();
        // A failure that was none is told no longer.
        await once({ ...deed, onDone: () => complain("") });
        if (told) tellDone(session, told);
      },
      onDone,
    );

  return {
    busy,
    error,
    complain,
    about,
    ready: (matchId: string) =>
      run({
        whom: matchId,
        key: "ready",
        failed: "Could not press ready",
        what: { ready: matchId },
        write: ({ ready }) => readyForMatch(session, zoneId, ready),
        isTold: isReady(matchId),
      }),
    sendPulse: (matchId: string, fighterId: string, pulses: number) =>
      run({
        whom: matchId,
        key: "pulse",
        failed: "Could not send pulse",
        what: { fighterId, pulses },
        write: (sent) => sendPulse(session, zoneId, sent.fighterId, sent.pulses),
        isTold: hasSentPulse(pulses),
      }),
    /** `hasAsked`: for the camera and the microphone, which every fighter needs. */
    challenge: (userId: string, stake: number, hasAsked: boolean) =>
      run({
        whom: userId,
        key: `send-${userId}`,
        failed: "Could not send the challenge",
        told: "Challenge sent",
        what: { userId, stake },
        write: (offer) => sendOffer(session, zoneId, offer.userId, offer.stake),
        isTold: hasChallenged(userId),
        prepare: hasAsked ? undefined : askFightMedia,
      }),
    withdraw: (offer: ZoneOffer) =>
      run({
        whom: offer.id,
        key: offer.id,
        failed: "Could not withdraw",
        what: { withdraw: offer.id },
        write: ({ withdraw }) => withdrawOffer(session, zoneId, withdraw),
        isTold: hasWithdrawn(offer),
      }),
    accept: (offer: ZoneOffer) =>
      run({
        whom: offer.id,
        key: offer.id,
        failed: "Could not accept",
        what: { accept: offer.id },
        write: ({ accept }) => acceptOffer(session, zoneId, accept),
        isTold: hasAccepted(offer),
        prepare: askFightMedia,
      }),
    decline: (offer: ZoneOffer) =>
      run({
        whom: offer.id,
        key: `decline-${offer.id}`,
        failed: "Could not decline",
        what: { decline: offer.id },
        write: ({ decline }) => declineOffer(session, zoneId, decline),
        isTold: hasDeclined(offer),
      }),
  };
}

interface PartTaken<What> extends Omit<ZoneDeed<What>, "onDone"> {
  /** Who is challenged, or the challenge or the fight that it is about. */
  whom: string;
  /** What is busy with it. */
  key: string;
  failed: string;
  /** What the page doesn't show of it. */
  told?: string;
  prepare?: () => Promise<unknown>;
}

export type TakingPart = ReturnType<typeof useTakePart>;
