import { useEffect, useRef } from "react";
import type { Store } from "../../../platform/store";
import type { Session } from "../../../services/http/session";
import { ErrorNote } from "../../../ui/glow/ErrorNote";
import { addRep, type Battle, reportCheck } from "../../core/clients/battles-client";
import { useRepLine } from "../../core/live/use-rep-line";
import { useSecondsLeft } from "../../core/use-seconds-left";
import { type PoseSight, PoseWatch } from "../../detect/detection";
import type { LiveFight } from "../live-fight";
import { countOfYou, isFighter, isWatched } from "./fight-facts";
import { isCoachHeard } from "./start-call";
import { useStartCall } from "./use-start-call";
import { useStartClock } from "./use-start-clock";

interface FightWatchProps {
  session: Session;
  battle: Battle;
  live: LiveFight;
  sight: Store<PoseSight>;
  /** The user's camera is on, as far as it may be. */
  isFilmed: boolean;
  /** The phone has counted a rep. */
  onCounted: () => void;
}

/** Counts the fight in aloud, and the reps of who fights. */
export function FightWatch(props: FightWatchProps) {
  const { session, battle, live, sight, isFilmed, onCounted } = props;
  const { id, fight, fight_type } = battle;
  const { phase } = fight;
  const left = useSecondsLeft(fight.clock_ends_at, fight.clock_seconds, phase === "live");
  const moment = {
    phase: phase === "live" && left === 0 ? "settled" : phase,
    isFighter: isFighter(battle),
    ...useStartClock(battle),
  };
  useStartCall(moment);
  /** Nobody who isn't well in the picture is counted. */
  const check = useRef({ brightness: true, distance: true });
  const tellCheck = () =>
    live.call(() => reportCheck(session, id, { frame: true, ...check.current }));
  const reps = useRepLine(fight_type, countOfYou(battle), {
    send: async () => countOfYou(await live.call(() => addRep(session, id))),
    // A read may be some seconds behind: a rep that it lacks would be sent, and count, twice.
    look: async () => countOfYou(await tellCheck()),
  });
  // What comes after a fight's end doesn't count.
  useEffect(() => reps.drop, [reps.drop]);
  if (!moment.isFighter) return null;

  return (
    <>
      <ErrorNote error={reps.error} />
      <PoseWatch
        fightType={fight_type}
        isActive={isFilmed && isWatched(battle)}
        isCounting={phase === "live"}
        sight={sight}
        hasVoice={isCoachHeard(moment)}
        onCheck={(now) => {
          check.current = now;
          return tellCheck();
        }}
        onRep={() => {
          reps.add();
          onCounted();
        }}
      />
    </>
  );
}
