import { useEffect, useRef, useState } from "react";
import { failureText } from "./http/failure-text";

/** Saves one thing at a time, and has the words for what went wrong. */
export function useSave(failed: string) {
  const [isSaving, setSaving] = useState(false);
  const [error, setError] = useState("");
  // Two presses can come before the next drawing.
  const inFlight = useRef(false);
  const isOpen = useRef(false);
  useEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
    };
  }, []);

  return {
    isSaving,
    error,
    /** Says what is wrong before anything is saved; an empty text takes the words away. */
    complain: setError,
    /** `onSaved` hears only of what ends while its screen is still there. */
    async save<Saved>(job: () => Promise<Saved>, onSaved?: (saved: Saved) => void): Promise<void> {
      if (inFlight.current) return;
      inFlight.current = true;
      setSaving(true);
      setError("");
      try {
        const saved = await job();
        if (isOpen.current) onSaved?.(saved);
      } catch (failure) {
        setError(failureText(failure, failed));
      }
      inFlight.current = false;
      setSaving(false);
    },
  };
}
