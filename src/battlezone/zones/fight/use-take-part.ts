import type { Session } from "../../../services/http/session";
import {
  acceptOffer,
  declineOffer,
  readyForMatch,
  sendOffer,
  sendPulse,
  type ToldFights,
  withdrawOffer,
  type ZoneOffer,
} from "../../core/clients/zone-fights-client";
import { askFightMedia } from "../../core/fight-media";
import { useActs } from "../../core/use-acts";
import type { LiveFights } from "./use-zone-fights";

/**
 * How the user takes part in the fights of a zone, as a fighter or with pulse on one: one thing at a time.
 * `onDone` hears of each success.
 */
export function useTakePart(
  session: Session,
  zoneId: string,
  { change }: LiveFights,
  onDone: () => void,
) {
  const { busy, error, complain, act } = useActs();
  const run = (
    key: string,
    failed: string,
    write: () => Promise<ToldFights>,
    prepare?: () => Promise<unknown>,
  ) =>
    act(
      key,
      failed,
      async () => {
        // The fights are followed on meanwhile.
        await prepare?.();
        return change(write);
      },
      onDone,
    );

  return {
    busy,
    error,
    complain,
    ready: (matchId: string) =>
      run("ready", "Could not press ready", () => readyForMatch(session, zoneId, matchId)),
    sendPulse: (fighterId: string, pulses: number) =>
      run("pulse", "Could not send pulse", () => sendPulse(session, zoneId, fighterId, pulses)),
    /** `hasAsked`: for the camera and the microphone, which every fighter needs. */
    challenge: (userId: string, stake: number, hasAsked: boolean) =>
      run(
        "send",
        "Could not send the challenge",
        () => sendOffer(session, zoneId, userId, stake),
        hasAsked ? undefined : askFightMedia,
      ),
    withdraw: ({ id }: ZoneOffer) =>
      run(id, "Could not withdraw", () => withdrawOffer(session, zoneId, id)),
    accept: ({ id }: ZoneOffer) =>
      run(id, "Could not accept", () => acceptOffer(session, zoneId, id), askFightMedia),
    decline: ({ id }: ZoneOffer) =>
      run(`decline-${id}`, "Could not decline", () => declineOffer(session, zoneId, id)),
  };
}

export type TakingPart = ReturnType<typeof useTakePart>;
