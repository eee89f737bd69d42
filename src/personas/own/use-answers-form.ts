import { useEffect, useEffectEvent, useState } from "react";
import { createStore, useStore } from "../../platform/store";
import { answerOrLook, ifTold } from "../../services/answer-or-look";
import type { Session } from "../../services/http/session";
import {
  fetchSelfPersona,
  onboardSelfPersona,
  type PersonaAnswers,
} from "../../services/persona/persona-client";
import { watchChoices } from "../../services/shared-store/known-choices";
import { useSave } from "../../services/use-save";
import { syncWriterSuggestionsFromPersona } from "../../services/writing/writer-list-sync";
import { changeOwnPersona, readOwnPersona } from "../you/own-persona";
import { useOwnQuestions } from "./use-own-questions";

export interface AnswersFormOptions extends Session {
  /** Asks no other questions than these. */
  onlyIds?: readonly string[];
  /** For a form that gives way to the interview and comes back: it goes on with them. */
  begun?: ReturnType<typeof beginAnswers>;
  /** Takes the answers in place of the user's persona; what it throws is shown. */
  onSubmit?: (answers: PersonaAnswers) => Promise<unknown>;
  /** The answers are saved, or there was nothing to ask. */
  onFinished: () => void;
  /** There are no questions to show. */
  onLoadFailed?: () => void;
}

/** What was answered so far, and at which question the user is. */
export const beginAnswers = () =>
  createStore<{ answers: PersonaAnswers; index: number }>({ answers: {}, index: 0 });

/** Asks one question after the other, and saves the answers after the last. */
export function useAnswersForm({
  onlyIds,
  begun,
  onSubmit,
  onFinished,
  onLoadFailed,
  ...session
}: AnswersFormOptions) {
  // They must not change while the user is answering them.
  const loaded = useOwnQuestions(session, { staleTime: Number.POSITIVE_INFINITY });
  const { isFirstLoad: isLoading, error: loadError } = loaded;
  const questions = (loaded.answer ?? []).filter(({ id }) => !onlyIds || onlyIds.includes(id));
  const [own] = useState(beginAnswers);
  const form = begun ?? own;
  const { answers, index } = useStore(form);
  const [came, setCame] = useState<"forward" | "back">();
  const { isSaving, error, complain, save } = useSave("Could not save. Try again.");
  const question = questions.at(index);
  const isLast = index === questions.length - 1;

  const hasNone = !isLoading && questions.length === 0;
  const leaveEmpty = useEffectEvent(() => (loadError ? onLoadFailed?.() : onFinished()));
  useEffect(() => {
    if (hasNone) leaveEmpty();
  }, [hasNone]);

  const goTo = (next: number) => {
    complain("");
    setCame(next > index ? "forward" : "back");
    form.change({ index: next });
  };

  async function submit() {
    if (onSubmit) await onSubmit(answers);
    else {
      const asked = watchChoices();
      // The server replaces all answers: those of another phone to what isn't asked here stay.
      const held = await ifTold(readOwnPersona(session));
      const send = () => onboardSelfPersona(session, { ...held?.wizard_answers, ...answers });
      const look = async () => {
        const now = await fetchSelfPersona(session);
        const isHeld = ([id, answer]: [string, string]) =>
          now.wizard_answers?.[id]?.trim() === answer.trim();
        return Object.entries(answers).every(isHeld) ? now : null;
      };
      const persona = await changeOwnPersona(session, () => answerOrLook(send, look));
      await syncWriterSuggestionsFromPersona(persona, session, asked);
    }
    onFinished();
  }

  return {
    isLoading,
    loadError,
    reload: loaded.reload,
    question,
    position: `${index + 1} of ${questions.length}`,
    /** By which way the user came to the question; none for the first one shown. */
    came,
    isLast,
    answer: (question && answers[question.id]) ?? "",
    setAnswer(answer: string) {
      complain("");
      if (question) form.change({ answers: { ...form.get().answers, [question.id]: answer } });
    },
    isSaving,
    error,
    next() {
      if (question?.required && !answers[question.id]?.trim()) {
        complain("Pick one to keep going.");
      } else if (isLast) {
        void save(submit);
      } else {
        goTo(index + 1);
      }
    },
    /** Missing on the first question. */
    back: index > 0 ? () => goTo(index - 1) : undefined,
  };
}
