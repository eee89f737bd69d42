import { type Store, useStore } from "../../../platform/store";
import type { Battle } from "../../core/clients/battles-client";
import type { PoseSight } from "../../detect/detection";
import { CueRow } from "../../stages/CueRow";
import { areBothHere, isFighter, isWatched } from "./fight-facts";
import { stageCue } from "./stage-cue";
import { useStartClock } from "./use-start-clock";

interface CueLineProps {
  battle: Battle;
  sight: Store<PoseSight>;
}

/** Where the fight stands, or what the user is to do about it. */
export function CueLine({ battle, sight: store }: CueLineProps) {
  const sight = useStore(store);
  const { phase } = battle.fight;
  const cue = stageCue({
    phase,
    isFighter: isFighter(battle),
    ...useStartClock(battle),
    fightType: battle.fight_type,
    areBothHere: areBothHere(battle),
    sight: isWatched(battle) ? sight : null,
  });
  return cue && <CueRow {...cue} hasLamp={phase !== "live"} />;
}
