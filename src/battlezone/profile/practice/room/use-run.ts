import { useEffect, useEffectEvent, useRef, useState } from "react";
import { steadyNow } from "../../../../platform/steady-clock";
import { useStore } from "../../../../platform/store";
import { waitAtMost } from "../../../../platform/wait";
import { isShutOut } from "../../../../services/http/api-error";
import { onSignOut } from "../../../../services/http/ended-sessions";
import type { Session } from "../../../../services/http/session";
import { writeNow } from "../../../../services/server-data/changes";
import { untilReached } from "../../../../services/server-data/until-reached";
import { useReturn } from "../../../../ui/user-here";
import { useLiveRecord } from "../../../core/live/use-live-record";
import { releaseLiveVisit } from "../../../live-video/release-live-visit";
import { leavePractice, loadPractice, type PracticeSession, practiceKey } from "../practice-client";

export interface OpenedRun {
  session: Session;
  run: PracticeSession;
  /** The best of this game before: reps, or milliseconds of a face game. */
  toBeat: number;
  onLeave: () => void;
}

/** Nobody is kept longer by a server that doesn't answer. */
const LONGEST_LEAVE_MS = 5000;
/** For so long the server is told, once the user has gone, of what it hasn't heard. */
export const LONGEST_TELLING_MS = 120_000;

const left = new Set<string>();

/** Whether the user has left a run, whatever the server has heard of that: nobody is led back into it. */
export const wasLeft = ({ id }: PracticeSession): boolean => left.has(id);

const pauseOf = ({ phase, minutes }: PracticeSession) => {
  if (phase === "ended") return null;
  return minutes === null ? 5000 : 1000;
};

/**
 * A run as it is now, until the user leaves it or its clock does. `sendRest` brings to the server what
 * it hasn't heard of by then.
 */
export function useRun({ session, run: first, onLeave }: OpenedRun, sendRest: () => Promise<void>) {
  const live = useLiveRecord(first, () => loadPractice(session, first.id), pauseOf);
  const run = live.value;
  // One that the server refuses is over, whatever it last told of it.
  const isRefused = isShutOut(useStore(live.failure));
  const hasEnded = run.phase === "ended" || isRefused;
  const [isLeaving, setLeaving] = useState(false);
  const hasLeft = useRef(false);
  const isOpen = useRef(false);

  async function leave(): Promise<void> {
    if (hasLeft.current) return;
    hasLeft.current = true;
    setLeaving(true);
    releaseLiveVisit();
    left.add(run.id);
    const end = steadyNow() + LONGEST_TELLING_MS;
    const told = sendRest()
      .then(() =>
        untilReached(
          () => writeNow(practiceKey(session), () => leavePractice(session, run.id)),
          () => steadyNow() < end,
        ),
      )
      .catch(() => {});
    await waitAtMost(LONGEST_LEAVE_MS, told);
    if (isOpen.current) onLeave();
  }

  const end = useEffectEvent(leave);
  useEffect(() => {
    if (hasEnded) void end();
  }, [hasEnded]);

  // Closed from outside, the run stays open: the user comes back to it.
  const close = useEffectEvent(async () => {
    if (hasLeft.current) return;
    hasLeft.current = true;
    await sendRest();
  });
  useEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
      void close();
    };
  }, []);
  useEffect(() => onSignOut(session, () => close()), [session]);

  const { isBack, needsGoOn, goOn } = useReturn();
  return {
    session,
    run,
    call: live.call,
    look: live.look,
    /** The user says that they are there. */
    goOn,
    /** Nobody is filmed while they are away, nor before they say so after long. */
    isBack,
    needsGoOn: needsGoOn && !isLeaving && !hasEnded,
    /** The user is before the camera, and what they do counts. */
    isPlaying: isBack && !isLeaving && !hasEnded,
    isLeaving,
    leave,
  };
}

export type Run = ReturnType<typeof useRun>;
