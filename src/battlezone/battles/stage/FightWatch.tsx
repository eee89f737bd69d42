import type { Store } from "../../../platform/store";
import type { Session } from "../../../services/http/session";
import { youLeftFight } from "../../core/battle-copy";
import { addRep, type Battle, reportCheck } from "../../core/clients/battles-client";
import type { LiveRecord } from "../../core/live/live-record";
import { type PoseSight, PoseWatch } from "../../detect/detection";
import { isFighter } from "./fight-facts";
import { isCoachHeard } from "./start-call";
import { useStartCall } from "./use-start-call";
import { useStartClock } from "./use-start-clock";

interface FightWatchProps {
  session: Session;
  battle: Battle;
  live: LiveRecord<Battle>;
  sight: Store<PoseSight>;
  /** The phone has counted a rep. */
  onCounted: () => void;
  /** The server is being told of one. */
  onReporting: (isReporting: boolean) => void;
}

/** Counts the fight in aloud, and the reps of who fights. */
export function FightWatch(props: FightWatchProps) {
  const { session, battle, live, sight, onCounted, onReporting } = props;
  const { id, fight, fight_type } = battle;
  const { phase } = fight;
  const moment = { phase, isFighter: isFighter(battle), ...useStartClock(battle) };
  useStartCall(moment);
  if (!moment.isFighter) return null;

  async function tellRep() {
    onReporting(true);
    await live.save(() => addRep(session, id)).finally(() => onReporting(false));
  }
  return (
    <PoseWatch
      fightType={fight_type}
      isActive={!youLeftFight(battle) && (phase === "check" || phase === "live")}
      isCounting={phase === "live"}
      sight={sight}
      hasVoice={isCoachHeard(moment)}
      onCheck={(check) => live.save(() => reportCheck(session, id, { frame: true, ...check }))}
      onRep={tellRep}
      onCounted={onCounted}
    />
  );
}
