import { useState } from "react";
import { useOwnQuestions } from "../../personas/own/use-own-questions";
import type { Session } from "../../services/http/session";
import type { SelfPersona } from "../../services/persona/persona-client";
import { isSelfPersonaComplete, selfPersonaGender } from "../../services/persona/persona-rules";

/** Accounts whose users have answered or got away from the question, until the app is started anew. */
const settled = new Set<string>();

/** Whether the user has to be asked for their gender. */
export function useGenderQuestion(session: Session, persona?: SelfPersona) {
  const [isClosed, setClosed] = useState(false);
  // The setup asks who has told nothing yet, and this one answer would look like a persona.
  const isMissing =
    isSelfPersonaComplete(persona) &&
    !selfPersonaGender(persona) &&
    !isClosed &&
    !settled.has(session.deviceKey);

  // Before home is covered: without the question there would be nothing to see, and no way back.
  const questions = useOwnQuestions(session, {
    enabled: isMissing,
    staleTime: Number.POSITIVE_INFINITY,
  });

  return {
    isAsked: isMissing && questions.answer?.some(({ id }) => id === "gender") === true,
    close: () => setClosed(true),
    settle() {
      settled.add(session.deviceKey);
      setClosed(true);
    },
  };
}
