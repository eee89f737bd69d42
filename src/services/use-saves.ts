import { useEffect, useState } from "react";
import { jobBegins } from "../platform/done-job";
import { hearAnswer, untilMovedOn } from "../platform/moved-on";
import { createStore, useStore } from "../platform/store";
import { whenDoneAfterAll } from "./doubts";
import { failureText } from "./http/failure-text";
import { tellsUser } from "./tell-done";

/**
 * Tells whether it was done. `onSaved` hears only of what ends while its screen is still there, and opens or
 * closes nothing once the user has moved on.
 */
export type Save = <Saved>(
  part: string,
  failed: string,
  job: () => Promise<Saved>,
  onSaved?: (saved: Saved) => void,
) => Promise<boolean>;

export type Saves = ReturnType<typeof useSaves>;

/** What is being saved. */
interface Saving {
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

/** Picks out what is about one, or about all. */
const isAbout = (whom?: string) => (one: { whom: string }) =>
  whom === undefined || one.whom === whom;

/** What a page does, whatever it shows of it. */
function createSaves(oneAtATime: boolean) {
  const state = createStore({
    running: [] as readonly Saving[],
    /** The newest last, one for each. */
    outcomes: [] as readonly Outcome[],
  });
  let isOpen = false;
  /** How often others have come to show on the page. */
  let turns = 0;

  function tell(whom: string, words: string, failure?: unknown): void {
    const outcome = { whom, words };
    const others = state.get().outcomes.filter((one) => one.whom !== whom);
    state.change({ outcomes: [...others, outcome] });
    const isTold = () => isOpen && state.get().outcomes.includes(outcome);
    // The words go once it turns out that the failure was none.
    void whenDoneAfterAll(failure, isTold, () => calm(whom));
  }

  function calm(whom?: string): void {
    const { outcomes } = state.get();
    const isOwn = isAbout(whom);
    state.change({ outcomes: outcomes.map((one) => (isOwn(one) ? { ...one, words: "" } : one)) });
  }

  const about = (whom?: string) => {
    const save: Save = async (part, failed, job, onSaved) => {
      const own = { whom: whom ?? part, part };
      const { running } = state.get();
      const isTaken = running.some(
        (other) => oneAtATime || (other.whom === own.whom && other.part === part),
      );
      if (isTaken) return false;
      state.change({ running: [...running, own] });
      tell(own.whom, "");
      const isWanted = untilMovedOn();
      const shown = turns;
      const tellUser = tellsUser();
      const endJob = jobBegins();
      let isDone = false;
      try {
        const saved = await job();
        isDone = true;
        endJob();
        if (isOpen) hearAnswer(isWanted, () => onSaved?.(saved));
      } catch (error) {
        const words = failureText(error, failed);
        if (isOpen && shown === turns) tell(own.whom, words, error);
        // Nobody would hear of it where its page has gone, or take it as said of who shows there now.
        else if (failed) tellUser(words);
      }
      state.change({ running: state.get().running.filter((other) => other !== own) });
      return isDone;
    };
    return {
      save,
      /** Says what is wrong beside all that is saved; an empty text takes the words away. */
      complain: (words: string, failure?: unknown) =>
        words ? tell(whom ?? "", words, failure) : calm(whom),
    };
  };
  const setOpen = (isNowOpen: boolean) => {
    isOpen = isNowOpen;
  };
  const turn = () => {
    turns += 1;
    calm();
  };
  return { state, about, all: about(), setOpen, turn };
}

/**
 * Saves for a page whose parts act on their own: each part saves one thing at a time, while the others go
 * on, or wait for it with `oneAtATime`. What failed last is told until something else is done.
 *
 * A page that turns from one person, room or fight to another shows `about(whom)`: the same for them alone,
 * whatever is done about others meanwhile. A list that shows others, as after another search, calls `turn`.
 */
export function useSaves({ oneAtATime = false } = {}) {
  const [{ state, about, all, setOpen, turn }] = useState(() => createSaves(oneAtATime));
  const { running, outcomes } = useStore(state);
  useEffect(() => {
    setOpen(true);
    return () => setOpen(false);
  }, [setOpen]);

  /** What shows on the page of one, or of all. */
  const shown = (whom?: string) => {
    const isOwn = isAbout(whom);
    const saving = running
      .filter((one) => oneAtATime || isOwn(one))
      .map((one) => (isOwn(one) ? one.part : ELSEWHERE));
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
    ...all,
    turn,
    /** Who is a part by themselves goes by its name. */
    about: (whom: string) => ({ ...shown(whom), ...about(whom) }),
  };
}
