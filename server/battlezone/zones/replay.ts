import { SECOND } from "../../clock";
import type { RequestContext } from "../../http";
import { nameOf } from "../../people";
import type { World } from "../../world";
import { isDropped } from "./fights";
import type { Zone } from "./zone";

/** Nothing is filmed here: this clip is every recording. */
export const CLIP = "/recordings/staring-contest.webm";
const CLIP_LENGTH = 30 * SECOND;

/** What took longer than the clip is told in its time, so that all of it shows. */
function secondsInto({ createdAt, presence }: Zone, time: number): number {
  const length = (presence.at(-1)?.at ?? createdAt) - createdAt;
  const pace = Math.min(1, CLIP_LENGTH / length);
  return (Math.max(0, time - createdAt) * pace) / SECOND;
}

const linesOf = (world: World, zone: Zone) =>
  zone.chat.map(({ at, by, text }) => ({
    at: secondsInto(zone, at),
    name: nameOf(world, by),
    text,
  }));

/** What a room's thread holds of a zone that has ended. Where its video lies is asked for later. */
export const recordingText = (world: World, zone: Zone): string =>
  JSON.stringify({
    kind: "zone-recording",
    zone_id: zone.id,
    url: "",
    messages: linesOf(world, zone),
  });

export function replayRecord(world: World, context: RequestContext, zone: Zone) {
  // A fight without both names isn't told.
  const fighter = (id: string) => nameOf(world, id) || "Someone";
  const into = (time: number | null) => (time === null ? null : secondsInto(zone, time));
  return {
    zone_id: zone.id,
    zone_name: zone.name,
    recording_url: new URL(CLIP, context.req.url).href,
    messages: linesOf(world, zone),
    people: zone.presence.map(({ at, kind, person }) => ({
      at: secondsInto(zone, at),
      kind,
      user_id: person.id,
      name: nameOf(world, person.id),
      is_host: person.isHost,
      is_speaker: person.isSpeaker,
    })),
    fights: zone.settled.map(({ match }) => ({
      sender_name: fighter(match.sender),
      recipient_name: fighter(match.recipient),
      stake: match.stake,
      accepted_at: into(match.at),
      countdown_ends_at: into(match.countdownEndsAt),
      ready_ends_at: into(match.readyEndsAt),
      live_at: into(match.liveAt),
      ended_at: into(match.verdict?.at ?? null),
      winner_name: match.verdict?.winner ? fighter(match.verdict.winner) : "",
      outcome: match.verdict?.winner ? match.verdict.reason : "void",
      status: isDropped(match) ? "dropped" : "settled",
    })),
  };
}
