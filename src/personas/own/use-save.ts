import { useRef, useState } from "react";
import { failureText } from "../../services/http/failure-text";

/** Saves one thing at a time, and has the words for what went wrong. */
export function useSave(failed: string) {
  const [isSaving, setSaving] = useState(false);
  const [error, setError] = useState("");
  // Two presses can come before the next drawing.
  const inFlight = useRef(false);

  return {
    isSaving,
    error,
    /** Says what is wrong before anything is saved; an empty text takes the words away. */
    complain: setError,
    async save(job: () => Promise<unknown>): Promise<void> {
      if (inFlight.current) return;
      inFlight.current = true;
      setSaving(true);
      setError("");
      try {
        await job();
      } catch (failure) {
        setError(failureText(failure, failed));
      }
      inFlight.current = false;
      setSaving(false);
    },
  };
}
