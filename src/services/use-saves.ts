import { useCallback, useEffect, useRef, useState } from "react";
import { hearAnswer, untilTurned } from "../platform/turns";
import { failureText } from "./http/failure-text";

/**
 * Saves for a page whose parts act on their own: each part saves one thing at a time, while the others
 * go on. One line tells what failed last, and whatever is done next takes it away.
 */
export function useSaves() {
  const [saving, setSaving] = useState<readonly string[]>([]);
  const [error, setError] = useState("");
  // Two presses can come before the next drawing.
  const inFlight = useRef(new Set<string>());
  const isOpen = useRef(false);
  useEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
    };
  }, []);

  const save = useCallback(
    async <Saved>(
      part: string,
      failed: string,
      job: () => Promise<Saved>,
      onSaved?: (saved: Saved) => void,
    ): Promise<void> => {
      if (inFlight.current.has(part)) return;
      inFlight.current.add(part);
      setSaving([...inFlight.current]);
      setError("");
      const isAwaited = untilTurned();
      try {
        const saved = await job();
        if (isOpen.current) hearAnswer(isAwaited, () => onSaved?.(saved));
      } catch (failure) {
        setError(failureText(failure, failed));
      }
      inFlight.current.delete(part);
      setSaving([...inFlight.current]);
    },
    [],
  );

  return {
    /** The parts that are at it. */
    saving,
    error,
    /** Says what is wrong before anything is saved; an empty text takes the words away. */
    complain: setError,
    /**
     * `onSaved` hears only of what ends while its screen is still there, and opens or closes nothing once the
     * user has turned to something else.
     */
    save,
  };
}

export type Save = ReturnType<typeof useSaves>["save"];
