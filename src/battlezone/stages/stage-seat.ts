import type { VideoTile, VideoTrack } from "../live-video/live-room.types";

/** Who is seen in one picture of a stage. */
export interface StageSeat {
  name: string;
  isYou: boolean;
  /** Null while there is no camera. */
  track: VideoTrack | null;
  isMirrored: boolean;
}

interface RoomPerson {
  identity: string;
  is_you: boolean;
}

/** The picture of somebody in the room, who may have left it. */
export function seatOf(
  name: string,
  person: RoomPerson | undefined,
  tiles: readonly VideoTile[],
): StageSeat {
  const tile =
    person && tiles.find(({ id, local }) => id === person.identity || (local && person.is_you));
  return {
    name,
    isYou: person?.is_you ?? false,
    track: tile?.track ?? null,
    isMirrored: tile?.mirror ?? false,
  };
}
