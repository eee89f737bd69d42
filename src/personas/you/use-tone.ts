import { useRef, useState } from "react";
import type { Session } from "../../services/http/session";
import {
  fetchSelfPersona,
  onboardSelfPersona,
  type PersonaAnswers,
  type PersonaQuestion,
  type SelfPersona,
} from "../../services/persona/persona-client";
import { markHomeChanged } from "../../services/server-data/changes";
import { useSave } from "../../services/use-save";
import { ownPersonaTold } from "./own-persona";
import { missingRequired, seedAnswers } from "./tone-answers";

interface ToneOptions {
  questions: readonly PersonaQuestion[];
  /** Missing until it was loaded once. */
  persona?: SelfPersona;
  loadError: string;
  /** Loads everything anew; whether the persona has come. */
  reload: () => Promise<boolean>;
  /** Has the keyboard's lists follow a persona on its way. */
  follow: (ask: () => Promise<SelfPersona>) => Promise<SelfPersona>;
}

/** The answers on how the user sounds: the persona's, and over them what was edited here. */
export function useTone(session: Session, options: ToneOptions) {
  const { questions, persona, loadError, reload, follow } = options;
  const [edits, setEdits] = useState<PersonaAnswers>({});
  const editCount = useRef(0);
  const [openIds, setOpenIds] = useState<readonly string[]>([]);
  const [isSaved, setSaved] = useState(false);
  const { isSaving, error, complain, save } = useSave("Could not save");

  /** Lets the persona speak where nothing was changed since `known`. */
  const dropEdits = (known: PersonaAnswers) =>
    setEdits((all) =>
      Object.fromEntries(Object.entries(all).filter(([id, answer]) => answer !== known[id])),
    );

  async function send() {
    const edited = editCount.current;
    let known = persona;
    if (!known || loadError) {
      // The server replaces all answers, also those that the last load didn't bring.
      known = await fetchSelfPersona(session);
      ownPersonaTold(session, known);
    }
    const answers = { ...seedAnswers(questions, known), ...edits };
    const missing = missingRequired(questions, answers);
    if (missing.length > 0) {
      setOpenIds((ids) => [...new Set([...ids, ...missing])]);
      throw new Error("Hit the ones you skipped, then save.");
    }
    const saved = await follow(() => onboardSelfPersona(session, answers));
    ownPersonaTold(session, { ...saved, wizard_answers: answers });
    dropEdits(answers);
    markHomeChanged(session.deviceKey);
    setSaved(editCount.current === edited);
  }

  const quiet = () => {
    complain("");
    setSaved(false);
  };

  return {
    answers: { ...seedAnswers(questions, persona), ...edits },
    answer(id: string, answer: string) {
      editCount.current += 1;
      setEdits((all) => ({ ...all, [id]: answer }));
      setSaved(false);
    },
    openIds,
    toggle: (id: string) =>
      setOpenIds((ids) => (ids.includes(id) ? ids.filter((other) => other !== id) : [...ids, id])),
    isSaving,
    isSaved,
    error: error || loadError,
    /** Takes the words on the last save away. */
    quiet,
    save(): Promise<void> {
      setSaved(false);
      return save(send);
    },
    /** Has the answers loaded anew. What was edited before gives way to them when they come. */
    async reload(): Promise<void> {
      quiet();
      if (await reload()) dropEdits(edits);
    },
  };
}
