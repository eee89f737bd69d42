import { useEffect, useEffectEvent, useState } from "react";
import { StyleSheet } from "react-native";
import { speakPose } from "../../../../platform/battlezone/speech";
import { steadyNow } from "../../../../platform/steady-clock";
import { Text } from "../../../../ui/text";
import { useClockFace } from "../../../../ui/use-clock-face";
import { stan, stanType } from "../../../core/look/stan";
import { type PractisedGame, ZONE_GAMES } from "../../../core/zone-game-table";
import { rememberBest } from "../best-runs";
import { holdClock } from "../practice-rules";
import { FaceTry } from "./FaceTry";
import { type FaceHold, freshHold, holdLength, holdRank, restHold, seeFace } from "./face-hold";
import { createHoldKeeper } from "./hold-keeper";
import { PracticeStage } from "./PracticeStage";
import { ScoreCard } from "./ScoreCard";
import { LONGEST_TELLING_MS, type OpenedRun, useRun } from "./use-run";

const KEEP_MS = 500;

/** Times how long the user keeps their eyes open, a straight face, or their head still. */
export function FaceRoom({ kind, ...props }: OpenedRun & { kind: PractisedGame }) {
  const { session, run: first, toBeat } = props;
  const [hold, setHold] = useState(() => freshHold(Math.max(toBeat, first.hold_ms)));
  const [tries, setTries] = useState(0);
  const [keeper] = useState(() => createHoldKeeper(session, first));

  const opened = useRun(props, () => {
    const longest = Math.max(hold.best, holdLength(hold, steadyNow()));
    rememberBest(session, kind, longest);
    return keeper.close(longest, LONGEST_TELLING_MS);
  });
  const { run, isPlaying } = opened;

  const rest = () => setHold((now) => restHold(now, steadyNow()));
  // A call, another page or a camera that sends nothing must not make a new best.
  if (!isPlaying && hold.since !== null) rest();

  const isRunning = hold.since !== null;
  const keepRunning = useEffectEvent(() => keeper.keepRunning(holdLength(hold, steadyNow())));
  useEffect(() => {
    if (!isRunning) return;
    const timer = setInterval(() => keepRunning(), KEEP_MS);
    return () => clearInterval(timer);
  }, [isRunning]);

  const keepLost = useEffectEvent(() => void keeper.keep(hold.held));
  useEffect(() => {
    if (hold.loss) keepLost();
  }, [hold.loss]);

  const length = useClockFace(() => tenths(holdLength(hold, steadyNow())), 50, isRunning);
  return (
    <PracticeStage
      run={opened}
      clock={run.phase === "ended" ? "Over" : `Practice ${holdClock(length)}`}
      score={<HoldScore hold={hold} length={length} />}
      onBegin={() => speakPose(ZONE_GAMES[kind].practice.rule)}
    >
      <FaceTry
        key={tries}
        kind={kind}
        loss={hold.loss}
        isPlaying={isPlaying}
        onFace={(face) => setHold((now) => seeFace(now, kind, face, steadyNow()))}
        onUnseen={rest}
        onTryAgain={() => {
          setTries(tries + 1);
          setHold(freshHold(hold.best));
        }}
      />
    </PracticeStage>
  );
}

const tenths = (ms: number) => Math.floor(ms / 100) * 100;

function HoldScore({ hold, length }: { hold: FaceHold; length: number }) {
  const rank = holdRank(hold, length);
  const best = hold.loss ? hold.best : hold.toBeat;
  const shown = best > 0 ? holdClock(best) : "—";
  const label = { newBest: "New record", past: `Past ${shown}`, best: `Best ${shown}` }[rank];
  return (
    <ScoreCard label={`${holdClock(length)}. ${label}.`} best={label}>
      <Text style={styles.length}>{holdClock(length)}</Text>
    </ScoreCard>
  );
}

const styles = StyleSheet.create({
  length: {
    ...stanType("500"),
    color: stan.ink,
    fontSize: 34,
    lineHeight: 40,
    fontVariant: ["tabular-nums"],
  },
});
