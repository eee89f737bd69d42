import { useState } from "react";
import type { Session } from "../../services/http/session";
import {
  fetchSelfPersona,
  onboardSelfPersona,
  type PersonaQuestion,
  type SelfPersona,
} from "../../services/persona/persona-client";
import { useSavedTexts } from "../../services/saved-texts/use-saved-texts";
import { useSave } from "../../services/use-save";
import { changeOwnPersona, readOwnPersona, toneKey } from "./own-persona";
import { answered, missingRequired, seedAnswers } from "./tone-answers";

const FAILED = "Could not save";

interface ToneOptions {
  questions: readonly PersonaQuestion[];
  /** Missing until it was loaded once. */
  persona?: SelfPersona;
  isLoading: boolean;
  loadError: string;
  /** Loads everything anew. */
  reload: () => Promise<unknown>;
  /** Has the keyboard's lists follow a persona on its way. */
  follow: (ask: () => Promise<SelfPersona>) => Promise<SelfPersona>;
}

/** The answers on how the user sounds: the persona's, and over them what was edited here. */
export function useTone(session: Session, options: ToneOptions) {
  const { questions, persona, isLoading, loadError, reload, follow } = options;
  /** With the answers to what isn't asked here: the server replaces all of them. */
  const textsOf = (known: SelfPersona) => ({
    ...known.wizard_answers,
    ...seedAnswers(questions, known),
  });
  const edited = useSavedTexts<string>({
    key: toneKey(session),
    saved: persona && textsOf(persona),
    // Only in what is written at length can the words of two stand together.
    values: questions.filter(({ kind }) => kind !== "textarea").map(({ id }) => id),
    async read() {
      const told = await readOwnPersona(session, async () => {
        const { wizard_answers = persona?.wizard_answers, ...rest } =
          await fetchSelfPersona(session);
        // Without any, those that were known would be lost with the save.
        return { ...rest, wizard_answers };
      });
      return textsOf(told);
    },
    async write(_, all) {
      const wizard_answers = answered(all);
      const send = () => follow(() => onboardSelfPersona(session, wizard_answers));
      return textsOf(
        await changeOwnPersona(session, async () => ({ ...(await send()), wizard_answers })),
      );
    },
  });
  const answers = edited.texts ?? {};
  const [openIds, setOpenIds] = useState<readonly string[]>([]);
  const [isSaved, setSaved] = useState(false);
  const { isSaving, error, complain, save } = useSave(FAILED);

  const quiet = () => {
    complain("");
    setSaved(false);
  };

  return {
    /** Until the persona is known there is nothing to answer over. */
    isKnown: edited.texts !== undefined,
    isLoading,
    answers,
    answer(id: string, answer: string) {
      edited.type(id, answer);
      setSaved(false);
    },
    openIds,
    toggle: (id: string) =>
      setOpenIds((ids) => (ids.includes(id) ? ids.filter((other) => other !== id) : [...ids, id])),
    isSaving,
    isSaved,
    error: error || edited.error(FAILED) || loadError,
    /** For the page's own Back: what was never given to Save goes, and so do the words on the last save. */
    leave() {
      quiet();
      edited.leave();
    },
    /** Takes the words on the last save away. */
    quiet,
    save() {
      setSaved(false);
      const missing = missingRequired(questions, answers);
      if (missing.length > 0) {
        setOpenIds((ids) => [...new Set([...ids, ...missing])]);
        complain("Hit the ones you skipped, then save.");
        return;
      }
      void save(edited.save, setSaved);
    },
    /** Has the answers loaded anew, beneath what was edited here. */
    async reload(): Promise<void> {
      quiet();
      await reload();
    },
  };
}
