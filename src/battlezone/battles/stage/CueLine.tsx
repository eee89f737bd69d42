import { type Store, useStore } from "../../../platform/store";
import type { Battle } from "../../core/clients/battles-client";
import type { PoseSight } from "../../detect/detection";
import { CueRow } from "../../stages/CueRow";
import { areBothHere, isFighter } from "./fight-facts";
import { isToldElsewhere, stageCue } from "./stage-cue";
import { useStartClock } from "./use-start-clock";

interface CueLineProps {
  battle: Battle;
  sight: Store<PoseSight>;
}

/** Where the fight stands, or what the user is to do about it. */
export function CueLine({ battle, sight: store }: CueLineProps) {
  const sight = useStore(store);
  const { fight_type: fightType, fight } = battle;
  const cue = stageCue({
    phase: fight.phase,
    isFighter: isFighter(battle),
    ...useStartClock(battle),
    fightType,
    areBothHere: areBothHere(battle),
    sight,
  });
  if (!cue.text || isToldElsewhere(cue, fightType, sight)) return null;
  return <CueRow {...cue} hasLamp={fight.phase !== "live"} />;
}
