import { useEffect, useState } from "react";
import { useOwnQuestions } from "../../personas/own/use-own-questions";
import type { Session } from "../../services/http/session";
import { fetchSelfPersona } from "../../services/persona/persona-client";
import { selfPersonaGender } from "../../services/persona/persona-rules";
import { greetWith } from "../greeting/use-greeting";

/** Accounts whose users got away from the question, until the app is started anew. */
const putOff = new Set<string>();

/** Whether the user has to be asked for their gender, which is looked up at each opening of home. */
export function useGenderQuestion({ apiBaseUrl, deviceKey }: Session) {
  const [isMissing, setMissing] = useState(false);
  useEffect(() => {
    const session = { apiBaseUrl, deviceKey };
    let isOpen = true;
    fetchSelfPersona(session).then(
      (persona) => {
        if (!isOpen) return;
        greetWith(session, persona);
        setMissing(!selfPersonaGender(persona) && !putOff.has(deviceKey));
      },
      () => {},
    );
    return () => {
      isOpen = false;
      setMissing(false);
    };
  }, [apiBaseUrl, deviceKey]);

  // Before home is covered: without the question there would be nothing to see, and no way back.
  const questions = useOwnQuestions(
    { apiBaseUrl, deviceKey },
    { enabled: isMissing, staleTime: Number.POSITIVE_INFINITY },
  );

  return {
    isAsked: isMissing && questions.answer?.some(({ id }) => id === "gender") === true,
    close: () => setMissing(false),
    putOff() {
      putOff.add(deviceKey);
      setMissing(false);
    },
  };
}
