import type { ZoneMatch } from "../core/clients/zone-fights-client";
import type { ZonePerson } from "../core/clients/zones-client";
import type { VideoTile } from "../live-video/live-room.types";
import { type StageSeat, seatOf } from "./stage-seat";

/** The two who fight in a private zone. */
export type Fighters = Pick<
  ZoneMatch,
  "sender_id" | "sender_name" | "recipient_id" | "recipient_name"
>;

/**
 * Who fills the stage of a private zone, and who lies in its corner. Fighters see their rival large,
 * watchers the one who was challenged; until they swap the two.
 */
export function fighterSeats(
  people: readonly ZonePerson[],
  tiles: readonly VideoTile[],
  fighters: Fighters,
  isSwapped: boolean,
): { main: StageSeat; inset: StageSeat } {
  const seat = (userId: string, name: string) => {
    // They may have left the zone.
    const person = people.find(({ user_id }) => user_id === userId);
    return seatOf(person?.display_name || name || "Fighter", person, tiles);
  };
  const sender = seat(fighters.sender_id, fighters.sender_name);
  const recipient = seat(fighters.recipient_id, fighters.recipient_name);
  return recipient.isYou === isSwapped
    ? { main: recipient, inset: sender }
    : { main: sender, inset: recipient };
}
