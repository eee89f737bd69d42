import { type ComponentProps, useState } from "react";
import type { ZonePerson } from "../core/clients/zones-client";
import type { VideoTile } from "../live-video/live-room.types";
import { CameraStage } from "./CameraStage";
import { type Fighters, fighterSeats } from "./fighter-seats";
import { StageTools } from "./StageTools";

interface ZoneLiveStageProps extends Pick<ComponentProps<typeof StageTools>, "mic" | "camera"> {
  /** Who is in the zone. */
  people: readonly ZonePerson[];
  tiles: readonly VideoTile[];
  /** Null between two fights. */
  fighters: Fighters | null;
}

/** The fight in a private zone. A press on the small picture swaps the two, until others fight. */
export function ZoneLiveStage({ fighters, ...props }: ZoneLiveStageProps) {
  if (!fighters) return null;
  const pair = `${fighters.sender_id}:${fighters.recipient_id}`;
  return <FightersStage key={pair} fighters={fighters} {...props} />;
}

function FightersStage({
  people,
  tiles,
  fighters,
  ...tools
}: ZoneLiveStageProps & { fighters: Fighters }) {
  const [isSwapped, setSwapped] = useState(false);
  return (
    <CameraStage
      {...fighterSeats(people, tiles, fighters, isSwapped)}
      onSwap={() => setSwapped(!isSwapped)}
    >
      <StageTools {...tools} />
    </CameraStage>
  );
}
