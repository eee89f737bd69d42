import { personByUser } from "../../core/battle-copy";
import type { Battle } from "../../core/clients/battles-client";
import type { VideoTile } from "../../live-video/live-room.types";
import { type StageSeat, seatOf } from "../../stages/stage-seat";

/**
 * Who fills the stage, and who lies in its corner. Fighters see their rival large, watchers the
 * challenger; until they swap the two.
 */
export function stageSeats(
  battle: Battle,
  tiles: readonly VideoTile[],
  isSwapped: boolean,
): { main: StageSeat; inset: StageSeat } {
  const seat = (userId: string, name: string) => seatOf(name, personByUser(battle, userId), tiles);
  const challenger = seat(battle.challenger_id, battle.challenger_name);
  const opponent = seat(battle.opponent_id, battle.opponent_name);
  const isChallengerLarge = (battle.fight.you_side === "challenger") === isSwapped;
  return isChallengerLarge
    ? { main: challenger, inset: opponent }
    : { main: opponent, inset: challenger };
}
