import { useEffect, useEffectEvent, useState } from "react";
import { latestOnly } from "../../../platform/latest-only";
import { answerOrLook } from "../../../services/answer-or-look";
import { failureText } from "../../../services/http/failure-text";
import type { Session } from "../../../services/http/session";
import { untilReached } from "../../../services/server-data/until-reached";
import { useAnswer } from "../../../services/server-data/use-answer";
import { useSave } from "../../../services/use-save";
import { allowCamera, askCamera, readFightMedia } from "../../core/fight-media";
import {
  loadPracticeDesk,
  type PracticeDesk,
  type PracticeSession,
  practiceKey,
  startPractice,
} from "./practice-client";
import { canPractise, type PracticeKind } from "./practice-kinds";
import { wasLeft } from "./room/use-run";

const NO_CAMERA = "Allow the camera to play.";

async function needCamera(isPressed: boolean): Promise<void> {
  if (isPressed) await allowCamera();
  else await askCamera();
  if (!(await readFightMedia()).camera) throw new Error(NO_CAMERA);
}

/** The run that is still open, once there is a camera for it; null without one to go on with. */
async function goOnWith({ open }: PracticeDesk, isPressed: boolean) {
  if (!open || wasLeft(open) || !canPractise(open.fight_type)) return null;
  await needCamera(isPressed);
  return open;
}

function begin(
  session: Session,
  kind: PracticeKind,
  minutes: number | null,
): Promise<PracticeSession> {
  const isIt = (open: PracticeSession) =>
    open.fight_type === kind && open.minutes === minutes && open.rep_count + open.hold_ms === 0;
  return answerOrLook(
    () => startPractice(session, kind, minutes),
    async () => {
      const { open } = await loadPracticeDesk(session);
      return open && isIt(open) ? open : null;
    },
  );
}

/**
 * The guide to a game, for each run: it is closed before that begins, or a clock would run behind it. A run that
 * couldn't begin needs no other.
 */
function useGuide() {
  const [guide, setGuide] = useState<{ gameId: PracticeKind; onDone: () => void } | null>(null);
  const [seen] = useState(() => new Set<PracticeKind>());
  // Who has left is shown none, and no run begins behind them.
  useEffect(() => () => seen.clear(), [seen]);
  async function explain(gameId: PracticeKind): Promise<void> {
    if (seen.has(gameId)) return;
    await new Promise<void>((onDone) => setGuide({ gameId, onDone }));
    seen.add(gameId);
    setGuide(null);
  }
  return { guide, explain, forget: () => seen.clear() };
}

/** The user's practice: what they have done, and the run that is open. A `kind` begins at once. */
export function usePractice(session: Session, kind: PracticeKind | undefined, onClose: () => void) {
  const [run, setRun] = useState<PracticeSession | null>(null);
  const practised = useAnswer({
    queryKey: practiceKey(session),
    // A run is followed by itself.
    enabled: !run,
    ask: () => loadPracticeDesk(session),
    failed: "Could not open practice",
    gcTime: 0,
  });
  const desk = practised.answer;
  const [moves, setMoves] = useState(0);
  const moveTo = (next: PracticeSession | null) => {
    setRun(next);
    setMoves((before) => before + 1);
  };
  const starting = useSave("Could not start practice");
  const { guide, explain, forget } = useGuide();

  async function enter(lift: PracticeKind, minutes: number | null, isPressed: boolean) {
    await needCamera(isPressed);
    await explain(lift);
    return begin(session, lift, minutes);
  }

  const [opening, setOpening] = useState({ isUnderWay: true, error: "" });
  const [leaveLast] = useState(latestOnly);
  /** Goes into the run that comes of it; without one there is something to pick from. */
  async function open(job: () => Promise<PracticeSession | null>): Promise<void> {
    const isWanted = leaveLast();
    const end = (error = "") => setOpening({ isUnderWay: false, error });
    const tell = (failure: unknown) => end(failureText(failure, "Could not open practice"));
    setOpening({ isUnderWay: true, error: "" });
    try {
      const found = await untilReached(job, isWanted, tell);
      if (!isWanted()) return;
      setRun(found);
      end();
    } catch (failure) {
      if (isWanted()) tell(failure);
    }
  }
  const beginFirst = useEffectEvent(() => {
    if (!kind) return;
    void open(async () => {
      // Its room tells what is to beat.
      await practised.load();
      return enter(kind, null, false);
    });
  });
  useEffect(() => {
    beginFirst();
    return () => void leaveLast();
  }, [leaveLast]);
  const goOn = useEffectEvent((now: PracticeDesk) => {
    if (!kind && (opening.isUnderWay || opening.error)) void open(() => goOnWith(now, false));
  });
  useEffect(() => {
    if (desk) goOn(desk);
  }, [desk]);

  const error = opening.error || (desk ? "" : practised.error);
  return {
    desk,
    run,
    /**
     * How often the user has gone into a run or out of it: each time another page shows. What comes of the opening
     * stays on the first, where "Try again" leaves the focus.
     */
    moves,
    isOpening: opening.isUnderWay && !error,
    /** Why there is nothing to pick from so far. */
    error,
    /** Why the last visits may be missing from what was done before. */
    errorBelow: practised.errorBelow,
    reload: practised.reload,
    tryAgain: () =>
      desk ? open(async () => goOnWith(await loadPracticeDesk(session), true)) : practised.reload(),
    /** To be shown before the run begins. */
    guide,
    /** Not while the guide is open: from there the focus comes back to the button, which must take it. */
    isStarting: starting.isSaving && !guide,
    startError: starting.error,
    start: (lift: PracticeKind, minutes: number | null) =>
      starting.save(() => enter(lift, minutes, true), moveTo),
    leave(): void {
      if (kind) {
        onClose();
        return;
      }
      forget();
      moveTo(null);
    },
  };
}
