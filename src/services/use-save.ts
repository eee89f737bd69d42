import { useSaves } from "./use-saves";

/** Saves one thing at a time, and has the words for what went wrong. */
export function useSave(failed: string) {
  const { saving, error, complain, save } = useSaves();
  return {
    isSaving: saving.length > 0,
    error,
    complain,
    save: <Saved>(job: () => Promise<Saved>, onSaved?: (saved: Saved) => void): Promise<boolean> =>
      save("", failed, job, onSaved),
  };
}
