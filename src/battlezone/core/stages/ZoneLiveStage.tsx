import { type ReactNode, useState } from "react";
import type { VideoTile } from "../../detect/room/live-room.types";
import type { ZonePerson } from "../zones-client";
import { CameraStage } from "./CameraStage";
import { seatOf } from "./stage-seat";

/** The two who fight in a private zone. */
export interface StagePair {
  leftId: string;
  leftName: string;
  rightId: string;
  rightName: string;
}

interface ZoneLiveStageProps {
  people: readonly Pick<ZonePerson, "user_id" | "display_name" | "identity" | "is_you">[];
  tiles: readonly VideoTile[];
  pair: StagePair;
  /** The tools of who fights. */
  children?: ReactNode;
}

/** A private zone's fight. Fighters see their rival large, watchers the right one; a new pair begins so again. */
export const ZoneLiveStage = (props: ZoneLiveStageProps) => (
  <OnePair key={`${props.pair.leftId}:${props.pair.rightId}`} {...props} />
);

function OnePair({ people, tiles, pair, children }: ZoneLiveStageProps) {
  const [isSwapped, setSwapped] = useState(false);
  const seat = (id: string, name: string) => {
    const person = people.find(({ user_id }) => user_id === id);
    return seatOf(person?.display_name || name || "Fighter", person, tiles);
  };
  const left = seat(pair.leftId, pair.leftName);
  const right = seat(pair.rightId, pair.rightName);
  const isLeftLarge = (right.isYou && !left.isYou) !== isSwapped;
  const [main, inset] = isLeftLarge ? [left, right] : [right, left];
  return (
    <CameraStage main={main} inset={inset} onSwap={() => setSwapped(!isSwapped)}>
      {children}
    </CameraStage>
  );
}
