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
  const { phase } = battle.fight;
  const facts = {
    phase,
    isFighter: isFighter(battle),
    ...useStartClock(battle),
    fightType: battle.fight_type,
    areBothHere: areBothHere(battle),
    sight,
  };
  const cue = stageCue(facts);
  if (!cue.text || isToldElsewhere(cue, facts)) return null;
  return <CueRow {...cue} hasLamp={phase !== "live"} />;
}
