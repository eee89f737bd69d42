import type { Session } from "../../../services/http/session";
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
import { useActs } from "../../core/use-acts";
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
  const { busy, error, complain, act } = useActs();
  const run = ({ key, failed, prepare, ...deed }: PartTaken) =>
    act(
      key,
      failed,
      async () => {
        // The fights are followed on meanwhile.
        await prepare?.();
        // A failure that was none is told no longer.
        return once({ what: key, ...deed, onDone: () => complain("") });
      },
      onDone,
    );

  return {
    busy,
    error,
    complain,
    ready: (matchId: string) =>
      run({
        key: "ready",
        failed: "Could not press ready",
        write: () => readyForMatch(session, zoneId, matchId),
        isTold: isReady(matchId),
      }),
    sendPulse: (fighterId: string, pulses: number) =>
      run({
        key: "pulse",
        failed: "Could not send pulse",
        write: () => sendPulse(session, zoneId, fighterId, pulses),
        isTold: hasSentPulse(pulses),
      }),
    /** `hasAsked`: for the camera and the microphone, which every fighter needs. */
    challenge: (userId: string, stake: number, hasAsked: boolean) =>
      run({
        key: "send",
        what: `send ${userId}`,
        failed: "Could not send the challenge",
        write: () => sendOffer(session, zoneId, userId, stake),
        isTold: hasChallenged(userId),
        prepare: hasAsked ? undefined : askFightMedia,
      }),
    withdraw: (offer: ZoneOffer) =>
      run({
        key: offer.id,
        failed: "Could not withdraw",
        write: () => withdrawOffer(session, zoneId, offer.id),
        isTold: hasWithdrawn(offer),
      }),
    accept: (offer: ZoneOffer) =>
      run({
        key: offer.id,
        failed: "Could not accept",
        write: () => acceptOffer(session, zoneId, offer.id),
        isTold: hasAccepted(offer),
        prepare: askFightMedia,
      }),
    decline: (offer: ZoneOffer) =>
      run({
        key: `decline-${offer.id}`,
        failed: "Could not decline",
        write: () => declineOffer(session, zoneId, offer.id),
        isTold: hasDeclined(offer),
      }),
  };
}

interface PartTaken extends Pick<ZoneDeed, "write" | "isTold"> {
  /** What is busy with it. */
  key: string;
  /** Where the key doesn't tell it from others. */
  what?: string;
  failed: string;
  prepare?: () => Promise<unknown>;
}

export type TakingPart = ReturnType<typeof useTakePart>;
