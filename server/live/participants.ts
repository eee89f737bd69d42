import {
  ParticipantInfo,
  ParticipantInfo_State,
  ParticipantPermission,
  ParticipantUpdate,
} from "@livekit/protocol";
import type { Seat } from "./seats";
import type { SentTrack } from "./sent-track";

let count = 0;

/** A number that nothing else in the live rooms has. */
export function nextNumber(): number {
  count += 1;
  return count;
}

export function infoOf(
  seat: Seat,
  sid: string,
  tracks: SentTrack[],
  isHere = true,
): ParticipantInfo {
  return new ParticipantInfo({
    sid,
    identity: seat.identity,
    name: seat.identity,
    state: isHere ? ParticipantInfo_State.ACTIVE : ParticipantInfo_State.DISCONNECTED,
    version: nextNumber(),
    tracks: tracks.map(({ info }) => info),
    permission: new ParticipantPermission({
      canSubscribe: true,
      canPublish: seat.canPublish,
      canPublishData: true,
    }),
  });
}

/** Tells those in a room what has changed about one of them. */
export function tellAll(guests: Seat[], info: ParticipantInfo): void {
  const value = new ParticipantUpdate({ participants: [info] });
  for (const { guest } of guests) guest?.say({ case: "update", value });
}
