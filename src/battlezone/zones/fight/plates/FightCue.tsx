import { type GaugeKind, type GaugeLevels, ReadGauges } from "../../../detect/detection";
import type { ZoneGame } from "../zone-game";
import { EyeCue } from "./EyeCue";

export interface FightCueProps {
  game: ZoneGame;
  /** What the camera makes of the user; "" for nothing. */
  cue: string;
  /** How well it sees the user, in the games that show it; null for everybody else. */
  levels: GaugeLevels | null;
}

const GAUGES = new Map<ZoneGame, GaugeKind>([
  ["blink", "blink"],
  ["laugh", "smile"],
  ["look", "look"],
]);

export function FightCue({ game, cue, levels }: FightCueProps) {
  const gauge = GAUGES.get(game);
  return (
    <>
      {levels && gauge && <ReadGauges shown={levels} game={gauge} />}
      <EyeCue text={cue} />
    </>
  );
}
