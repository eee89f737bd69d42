import { useEffect, useEffectEvent, useState } from "react";
import { parseJson } from "../../platform/parse-json";
import { answerOrLook, ifTold } from "../../services/answer-or-look";
import { useDraft } from "../../services/drafts";
import { fieldsOf, textOf } from "../../services/http/json-record";
import type { Session } from "../../services/http/session";
import {
  fetchSelfPersona,
  onboardSelfPersona,
  type PersonaAnswers,
  type PersonaQuestion,
} from "../../services/persona/persona-client";
import { watchChoices } from "../../services/shared-store/known-choices";
import { useSave } from "../../services/use-save";
import { syncWriterSuggestionsFromPersona } from "../../services/writing/writer-list-sync";
import { changeOwnPersona, readOwnPersona } from "../you/own-persona";
import { useOwnQuestions } from "./use-own-questions";

export interface AnswersFormOptions extends Session {
  /** Asks no other questions than these. */
  onlyIds?: readonly string[];
  /** Takes the answers in place of the user's persona; what it throws is shown. */
  onSubmit?: (answers: PersonaAnswers) => Promise<unknown>;
  /** The answers are saved, or there was nothing to ask. */
  onFinished: () => void;
  /** There are no questions to show. */
  onLoadFailed?: () => void;
}

/** Where a form keeps what was answered so far: it may give way to the interview, or end with the app. */
export const answersDraft = ({ deviceKey }: Session, onlyIds: readonly string[] = []) =>
  [deviceKey, "persona answers", ...onlyIds] as const;

function readBegun(draft: string) {
  // Of who was put out and has begun anew, what was there before comes back on a line of its own.
  const begun = draft.split("\n").map((line) => fieldsOf(parseJson(line)));
  const texts = begun.flatMap(({ answers }) => Object.entries(fieldsOf(answers)));
  const answers: PersonaAnswers = Object.fromEntries(texts.map(([id, text]) => [id, textOf(text)]));
  return { answers, /** The id of the question that shows. */ at: textOf(begun.at(-1)?.at) };
}

/** What answers these questions: since it was begun, the server may ask others, or offer other answers. */
const answersTo = (questions: readonly PersonaQuestion[], begun: PersonaAnswers): PersonaAnswers =>
  Object.fromEntries(
    questions.flatMap(({ id, kind, options = [] }) => {
      const answer = begun[id];
      const isOffered = kind !== "mcq" || options.some((option) => option.id === answer);
      return answer !== undefined && isOffered ? [[id, answer]] : [];
    }),
  );

/** Asks one question after the other, and saves the answers after the last. */
export function useAnswersForm({
  onlyIds,
  onSubmit,
  onFinished,
  onLoadFailed,
  ...session
}: AnswersFormOptions) {
  // They must not change while the user is answering them.
  const loaded = useOwnQuestions(session, { staleTime: Number.POSITIVE_INFINITY });
  const { isFirstLoad: isLoading, error: loadError } = loaded;
  const questions = (loaded.answer ?? []).filter(({ id }) => !onlyIds || onlyIds.includes(id));
  const draft = useDraft(...answersDraft(session, onlyIds));
  const begun = readBegun(draft.text);
  const answers = answersTo(questions, begun.answers);
  const change = (changes: Partial<ReturnType<typeof readBegun>>) =>
    draft.type(JSON.stringify({ ...readBegun(draft.get()), ...changes }));
  const at = begun.at || questions[0]?.id;
  // One that must be answered, and isn't any more, comes first.
  const index = Math.max(
    questions.findIndex(({ id, required }) => id === at || (required && !answers[id]?.trim())),
    0,
  );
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
    change({ at: questions[next]?.id });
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
    draft.forget();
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
      const before = readBegun(draft.get()).answers;
      if (question) change({ at: question.id, answers: { ...before, [question.id]: answer } });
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
