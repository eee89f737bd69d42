import { useCallback, useEffect, useMemo, useRef, useState } from "react";
import { hearAnswer, untilTurned } from "../platform/turns";
import { failureText } from "./http/failure-text";

/**
 * `onSaved` hears only of what ends while its screen is still there, and opens or closes nothing once the
 * user has turned to something else.
 */
export type Save = <Saved>(
  part: string,
  failed: string,
  job: () => Promise<Saved>,
  onSaved?: (saved: Saved) => void,
) => Promise<void>;

export type Saves = ReturnType<typeof useSaves>;

interface Deed {
  whom: string;
  part: string;
}

const NO_FAILURE = { whom: "", words: "" };
/** Stands for what is done to somebody else, where this one has to wait for it. No part has this name. */
const ELSEWHERE = "elsewhere";

/**
 * Saves for a page whose parts act on their own: each part saves one thing at a time, while the others go
 * on, or wait for it with `oneAtATime`. What failed last is told until something else is done.
 *
 * A page that turns from one person, room or fight to another shows `about(whom)`: the same for them alone.
 */
export function useSaves({ oneAtATime = false } = {}) {
  const [running, setRunning] = useState<readonly Deed[]>([]);
  const [failure, setFailure] = useState(NO_FAILURE);
  // Two presses can come before the next drawing.
  const inFlight = useRef<readonly Deed[]>([]);
  const isOpen = useRef(false);
  useEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
    };
  }, []);

  const saveAbout = useCallback(
    (about?: string): Save =>
      async (part, failed, job, onSaved) => {
        const deed = { whom: about ?? part, part };
        const isTaken = inFlight.current.some(
          ({ whom, part }) => oneAtATime || (whom === deed.whom && part === deed.part),
        );
        if (isTaken) return;
        inFlight.current = [...inFlight.current, deed];
        setRunning(inFlight.current);
        setFailure(NO_FAILURE);
        const isAwaited = untilTurned();
        try {
          const saved = await job();
          if (isOpen.current) hearAnswer(isAwaited, () => onSaved?.(saved));
        } catch (error) {
          setFailure({ whom: deed.whom, words: failureText(error, failed) });
        }
        inFlight.current = inFlight.current.filter((other) => other !== deed);
        setRunning(inFlight.current);
      },
    [oneAtATime],
  );

  /** What shows on the page of one, or of all. */
  const told = (whom?: string) => {
    const isOwn = (told: { whom: string }) => whom === undefined || told.whom === whom;
    const saving = running
      .filter((deed) => oneAtATime || isOwn(deed))
      .map((deed) => (isOwn(deed) ? deed.part : ELSEWHERE));
    return {
      /** The parts that are at it. */
      saving,
      /** The first of them; "" for none. */
      busy: saving[0] ?? "",
      error: isOwn(failure) ? failure.words : "",
    };
  };
  return {
    ...told(),
    /** Says what is wrong before anything is saved; an empty text takes the words away. */
    complain: useCallback((words: string) => setFailure({ whom: "", words }), []),
    save: useMemo(() => saveAbout(), [saveAbout]),

    /** Who is a part by themselves goes by its name. */
    about: (whom: string) => ({
      ...told(whom),
      complain: (words: string) =>
        setFailure((now) => (words || now.whom === whom ? { whom, words } : now)),
      save: saveAbout(whom),
    }),
  };
}
