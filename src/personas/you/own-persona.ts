import type { Session } from "../../services/http/session";
import { fetchSelfPersona, type SelfPersona } from "../../services/persona/persona-client";
import { type EditPlace, editsAt } from "../../services/saved-texts/saved-texts";
import { showAnswer } from "../../services/server-data/changes";
import { useAnswer, type When } from "../../services/server-data/use-answer";

export const PERSONA_FAILED = "Could not load how you sound";

const keyOf = ({ deviceKey }: Session) => [deviceKey, "own persona"] as const;

export const useOwnPersona = (
  session: Session,
  ask: () => Promise<SelfPersona> = () => fetchSelfPersona(session),
  when: When = {},
) => useAnswer({ ...when, queryKey: keyOf(session), ask, failed: PERSONA_FAILED });

export const tonePlace = ({ deviceKey }: Session): EditPlace => [deviceKey, "tone"];

/** What the user changes of how they sound. */
export const toneEdits = (session: Session) => editsAt<string>(tonePlace(session));

/** Shows the persona as the server has just told it. */
export const ownPersonaTold = (session: Session, persona: SelfPersona): void =>
  showAnswer(keyOf(session), () => persona);
