import type { ZoneFights, ZoneOffer } from "../../core/clients/zone-fights-client";

/** Whether the fights of a zone tell of what the user did, by how they stood before it. */
export type IsTold = (now: ZoneFights, before: ZoneFights) => boolean;

/** The user's own fights, whether they are on or wait for their turn. */
export const ownMatches = ({ current, queue }: Pick<ZoneFights, "current" | "queue">) =>
  (current ? [current, ...queue] : queue).filter(({ you_are_in_it }) => you_are_in_it);

export const hasSentPulse =
  (pulses: number): IsTold =>
  ({ current, result }, before) => {
    const { id, you_pulse = 0 } = before.current ?? {};
    const sent =
      current?.id === id ? current?.you_pulse : result?.id === id && result?.you_pulse_sent;
    return Number(sent) >= you_pulse + pulses;
  };

/** It may be accepted by now. */
export const hasChallenged =
  (userId: string): IsTold =>
  (now, before) => {
    const sent = (fights: ZoneFights) =>
      [...(fights.outgoing ? [fights.outgoing] : []), ...ownMatches(fights)]
        .filter(({ recipient_id }) => recipient_id === userId)
        .map(({ id }) => id);
    const known = sent(before);
    return sent(now).some((id) => !known.includes(id));
  };

export const hasWithdrawn =
  ({ id }: ZoneOffer): IsTold =>
  ({ outgoing }) =>
    outgoing?.id !== id;

export const hasDeclined =
  ({ id }: ZoneOffer): IsTold =>
  ({ incoming }) =>
    incoming.every((offer) => offer.id !== id);

export const hasAccepted =
  ({ sender_id }: ZoneOffer): IsTold =>
  (now, before) => {
    const known = ownMatches(before).map(({ id }) => id);
    return ownMatches(now).some(
      (match) => match.sender_id === sender_id && !known.includes(match.id),
    );
  };

export const isReady =
  (matchId: string): IsTold =>
  ({ current }) =>
    current?.id === matchId && current.you_ready;
