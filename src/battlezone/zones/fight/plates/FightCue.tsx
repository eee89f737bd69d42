import type { ZoneGame } from "../../../core/zone-game-table";
import { type GaugeLevels, gaugeOf, ReadGauges } from "../../../detect/detection";
import { EyeCue } from "./EyeCue";

export interface FightCueProps {
  game: ZoneGame;
  /** What the camera makes of the user; "" for nothing. */
  cue: string;
  /** How well it sees the user, in the games that show it; null for everybody else. */
  levels: GaugeLevels | null;
}

export function FightCue({ game, cue, levels }: FightCueProps) {
  const gauge = gaugeOf(game);
  return (
    <>
      {levels && gauge && <ReadGauges shown={levels} game={gauge} />}
      <EyeCue text={cue} />
    </>
  );
}
