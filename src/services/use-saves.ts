import { useCallback, useEffect, useMemo, useRef, useState } from "react";
import { tellBriefly } from "../platform/brief-news";
import { deedBegins } from "../platform/done-deed";
import { hearAnswer, untilMovedOn } from "../platform/moved-on";
import { endingBegins } from "../ui/settled-rows";
import { whenDoneAfterAll } from "./doubts";
import { isRefusedKey } from "./http/api-error";
import { failureText } from "./http/failure-text";

/**
 * `onSaved` hears only of what ends while its screen is still there, and opens or closes nothing once the
 * user has moved on.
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

/** What became of the last thing that was done about somebody: no words unless it has failed. */
interface Outcome {
  whom: string;
  words: string;
}

/** Stands for what is done to somebody else, where this one has to wait for it. No part has this name. */
const ELSEWHERE = "elsewhere";

/**
 * Saves for a page whose parts act on their own: each part saves one thing at a time, while the others go
 * on, or wait for it with `oneAtATime`. What failed last is told until something else is done.
 *
 * A page that turns from one person, room or fight to another shows `about(whom)`: the same for them alone,
 * whatever is done about others meanwhile.
 */
export function useSaves({ oneAtATime = false } = {}) {
  const [running, setRunning] = useState<readonly Deed[]>([]);
  // The newest last, one for each.
  const [outcomes, setOutcomes] = useState<readonly Outcome[]>([]);
  // Two presses can come before the next drawing.
  const inFlight = useRef<readonly Deed[]>([]);
  const told = useRef<readonly Outcome[]>([]);
  const change = useCallback((next: (now: readonly Outcome[]) => readonly Outcome[]) => {
    told.current = next(told.current);
    setOutcomes(told.current);
  }, []);
  const isOpen = useRef(false);
  useEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
    };
  }, []);

  /** The words go once it turns out that the failure was none. */
  const tell = useCallback(
    (whom: string, words: string, failure?: unknown) => {
      const outcome = { whom, words };
      change((now) => [...now.filter((one) => one.whom !== whom), outcome]);
      const isTold = () => isOpen.current && told.current.includes(outcome);
      const calm = () =>
        change((now) => now.map((one) => (one === outcome ? { whom, words: "" } : one)));
      void whenDoneAfterAll(failure, isTold, calm);
    },
    [change],
  );

  const saveAbout = useCallback(
    (about?: string): Save =>
      async (part, failed, job, onSaved) => {
        const deed = { whom: about ?? part, part };
        const isTaken = inFlight.current.some(
          (other) => oneAtATime || (other.whom === deed.whom && other.part === deed.part),
        );
        if (isTaken) return;
        inFlight.current = [...inFlight.current, deed];
        setRunning(inFlight.current);
        tell(deed.whom, "");
        const isWanted = untilMovedOn();
        const tellDone = deedBegins();
        const endRow = endingBegins();
        try {
          const saved = await job();
          tellDone();
          endRow(true);
          if (isOpen.current) hearAnswer(isWanted, () => onSaved?.(saved));
        } catch (error) {
          endRow(false);
          const words = failureText(error, failed);
          if (isOpen.current) tell(deed.whom, words, error);
          // Its page has gone, and nobody would hear of it. Who is put out reads that at the login.
          else if (failed && !isRefusedKey(error)) tellBriefly(words);
        }
        inFlight.current = inFlight.current.filter((other) => other !== deed);
        setRunning(inFlight.current);
      },
    [oneAtATime, tell],
  );

  /** What shows on the page of one, or of all. */
  const shown = (whom?: string) => {
    const isOwn = (one: { whom: string }) => whom === undefined || one.whom === whom;
    const saving = running
      .filter((deed) => oneAtATime || isOwn(deed))
      .map((deed) => (isOwn(deed) ? deed.part : ELSEWHERE));
    return {
      /** The parts that are at it. */
      saving,
      /** The first of them; "" for none. */
      busy: saving[0] ?? "",
      error: outcomes.filter(isOwn).at(-1)?.words ?? "",
    };
  };
  return {
    ...shown(),
    /** Says what is wrong before anything is saved; an empty text takes all words away. */
    complain: useCallback(
      (words: string) => (words ? tell("", words) : change(() => [])),
      [tell, change],
    ),
    save: useMemo(() => saveAbout(), [saveAbout]),

    /** Who is a part by themselves goes by its name. */
    about: (whom: string) => ({
      ...shown(whom),
      /** What has gone wrong beside all that is saved comes with its failure. */
      complain: (words: string, failure?: unknown) =>
        words
          ? tell(whom, words, failure)
          : change((now) => now.map((one) => (one.whom === whom ? { whom, words } : one))),
      save: saveAbout(whom),
    }),
  };
}
