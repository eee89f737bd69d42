import { useState } from "react";
import { speakPose } from "../../../../platform/battlezone/speech";
import { serverNow } from "../../../../platform/server-clock";
import { type Store, useStore } from "../../../../platform/store";
import { untilReadsKnow } from "../../../../services/http/just-told";
import { ErrorNote } from "../../../../ui/glow/ErrorNote";
import { glowText } from "../../../../ui/glow/glow-look";
import { Text } from "../../../../ui/text";
import { useClockFace } from "../../../../ui/use-clock-face";
import { clock } from "../../../../words/clock";
import { liftWord, oneLift } from "../../../core/lifts";
import { useRepLine } from "../../../core/live/use-rep-line";
import { useSecondsLeft } from "../../../core/use-seconds-left";
import {
  createSight,
  PoseCall,
  PoseMarks,
  type PoseSight,
  PoseWatch,
  ReadyLamp,
} from "../../../detect/detection";
import { CueRow } from "../../../stages/CueRow";
import { RisingCount } from "../../../stages/RisingCount";
import { useOwnCount } from "../../../stages/use-own-count";
import { rememberBest } from "../best-runs";
import { addPracticeRep, type PracticeSession } from "../practice-client";
import { bestReps, liftCue } from "./lift-cue";
import { PracticeStage } from "./PracticeStage";
import { ScoreCard } from "./ScoreCard";
import { LONGEST_TELLING_MS, type OpenedRun, useRun } from "./use-run";

/** Counts a lift. */
export function LiftRoom(props: OpenedRun) {
  const { session } = props;
  // The runs that count for it change while this one goes on.
  const [toBeat] = useState(props.toBeat);
  const [sight] = useState(createSight);
  const opened = useRun(props, () => reps.close(LONGEST_TELLING_MS));
  const { run, isPlaying, call, look } = opened;
  const { id, fight_type: kind, minutes } = run;
  const { count, addRep } = useOwnCount(run.rep_count);
  const reps = useRepLine(kind, run.rep_count, {
    send: async () => (await call(() => addPracticeRep(session, id))).rep_count,
    async look() {
      // A rep that the read doesn't know of yet would be sent, and count, twice.
      await untilReadsKnow();
      return (await look()).rep_count;
    },
  });

  const isTimed = minutes !== null;
  const hasEnded = run.phase === "ended";
  const left = useSecondsLeft(run.clock_ends_at, run.clock_seconds, isTimed && !hasEnded);
  const past = useClockFace(() => secondsSince(run.started_at), 200, !isTimed && !hasEnded);

  return (
    <PracticeStage
      run={opened}
      clock={hasEnded ? "Over" : `Practice ${clock(isTimed ? left : past)}`}
      lamp={<ReadyLamp sight={sight} />}
      overlayOf={({ isMirrored }) => <PoseMarks sight={sight} isMirrored={isMirrored} />}
      call={<PoseCall sight={sight} fightType={kind} />}
      score={<LiftScore kind={kind} count={count} toBeat={toBeat} />}
      onBegin={() => speakPose("Ready.")}
    >
      <ErrorNote error={reps.error} />
      <PoseWatch
        fightType={kind}
        isActive={isPlaying}
        isCounting={isPlaying && (!isTimed || left > 0)}
        sight={sight}
        onRep={() => {
          reps.add();
          addRep();
          rememberBest(session, kind, count.get());
        }}
      />
      {(isPlaying || hasEnded) && <LiftCue run={run} sight={sight} />}
    </PracticeStage>
  );
}

function secondsSince(moment: string): number {
  const time = Date.parse(moment);
  return Number.isNaN(time) ? 0 : Math.max(0, Math.floor((serverNow() - time) / 1000));
}

interface LiftScoreProps {
  kind: string;
  count: Store<number>;
  toBeat: number;
}

function LiftScore({ kind, count: counted, toBeat }: LiftScoreProps) {
  const count = useStore(counted);
  const unit = count === 1 ? oneLift(kind) : liftWord(kind);
  const best = bestReps(count, toBeat);
  return (
    <ScoreCard label={`${count} ${unit}. ${best}.`} best={best}>
      <RisingCount count={count} />
      <Text style={glowText.line}>{unit}</Text>
    </ScoreCard>
  );
}

function LiftCue({ run, sight }: { run: PracticeSession; sight: Store<PoseSight> }) {
  const cue = liftCue(run, useStore(sight));
  return cue && <CueRow {...cue} hasLamp={run.phase === "ended"} />;
}
