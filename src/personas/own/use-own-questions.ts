import type { Session } from "../../services/http/session";
import { fetchPersonaWizard } from "../../services/persona/persona-client";
import { useAnswer, type When } from "../../services/server-data/use-answer";

/** What the server asks users about how they write. */
export const useOwnQuestions = (session: Session, when?: When) =>
  useAnswer({
    ...when,
    queryKey: [session.deviceKey, "persona questions"],
    ask: async () => (await fetchPersonaWizard(session, "self")).steps,
    failed: "Could not load this. Try again.",
  });
