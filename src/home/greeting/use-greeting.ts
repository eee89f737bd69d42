import type { Session } from "../../services/http/session";
import { fetchSelfPersona, type SelfPersona } from "../../services/persona/persona-client";
import { showAnswer } from "../../services/server-data/changes";
import { useAnswer } from "../../services/server-data/use-answer";

const keyOf = ({ deviceKey }: Session) => [deviceKey, "home", "greeting"] as const;

const greetingOf = ({ display_name, voice }: SelfPersona) => ({
  displayName: display_name ?? "",
  voice: voice ?? "",
});

/** What home greets the user with: asked for only when it isn't known, or has changed. */
export const useGreeting = (session: Session) =>
  useAnswer({
    queryKey: keyOf(session),
    ask: async () => greetingOf(await fetchSelfPersona(session)),
    staleTime: Number.POSITIVE_INFINITY,
    failed: "Could not load home",
  });

/** Greets with the persona that the server has told for another reason. */
export const greetWith = (session: Session, persona: SelfPersona): void =>
  showAnswer(keyOf(session), () => greetingOf(persona));
