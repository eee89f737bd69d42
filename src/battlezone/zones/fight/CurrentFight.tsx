/*
 * Shows one zone fight on the stage, to a fighter or to an onlooker. For a fighter, useFightMoves
 * turns what the camera reader sees into reports through live.report, and its cue, levels and
 * canStart feed the plate. An onlooker gets the same plate with those values blank, and the moves
 * hook isn't mounted. The match status then picks the plate: ReadyPlate while it is "ready",
 * MatchPlate otherwise.
 */
import type { ComponentProps, ReactNode } from "react";
import type { ZoneMatch } from "../../core/clients/zone-fights-client";
import type { ZoneGame } from "../../core/zone-game-table";
import { FailedNote } from "../FailedNote";
import { useClock } from "./fight-clock";
import { FightReader } from "./moves/FightReader";
import { useFightMoves } from "./moves/use-fight-moves";
import { MatchPlate } from "./plates/MatchPlate";
import { ReadyPlate } from "./plates/ReadyPlate";
import type { TakingPart } from "./use-take-part";
import type { LiveFights } from "./use-zone-fights";

interface CurrentFightProps {
  match: ZoneMatch;
  game: ZoneGame;
  youId: string;
  live: LiveFights;
  part: TakingPart;
  /** False while the user leaves: then no camera is read. */
  isSensing: boolean;
  /** Stands on its plate. */
  tools: ReactNode;
}

/** The fight on the stage. Who fights in it sees there what the camera makes of them. */
export const CurrentFight = (props: CurrentFightProps) =>
  props.match.you_are_in_it ? (
    <OwnFight key={props.match.id} {...props} />
  ) : (
    <PhasePlate {...props} cue="" levels={null} isInFrame={false} />
  );

/**
 * Mounted under the match id as key, so a new match starts with fresh hook state and nothing from
 * the last fight leaks into it. The reader is mounted only while isSensing holds and moves.reader
 * exists; the plate stays either way.
 */
function OwnFight(props: CurrentFightProps) {
  const { match, game, live, isSensing } = props;
  const moves = useFightMoves(match, game, (move) => live.report(match.id, move));
  return (
    <>
      <FailedNote error={moves.error} />
      <PhasePlate {...props} cue={moves.cue} levels={moves.levels} isInFrame={moves.canStart} />
      {isSensing && moves.reader && (
        <FightReader
          reader={moves.reader}
          match={match}
          onSeen={moves.onSeen}
          onNote={moves.onNote}
        />
      )}
    </>
  );
}

type PhasePlateProps = CurrentFightProps &
  Pick<ComponentProps<typeof ReadyPlate>, "cue" | "levels" | "isInFrame">;

function PhasePlate(props: PhasePlateProps) {
  const { match, game, youId, part, tools, cue, levels, isInFrame } = props;
  // A hook has to run on every render, so it stands before the early return. Its flag is false
  // while the status is "ready", where the time isn't used.
  const now = useClock(match.status !== "ready");
  const shared = { match, game, cue, levels, tools };
  if (match.status !== "ready") return <MatchPlate {...shared} serverNow={now} />;
  return (
    <ReadyPlate
      {...shared}
      youId={youId}
      isInFrame={isInFrame}
      isBusy={part.about(match.id).busy === "ready"}
      disabled={part.busy !== ""}
      onReady={() => part.ready(match.id)}
    />
  );
}
