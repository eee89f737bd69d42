import type { Session } from "../../services/http/session";
import { fetchSelfPersona, type SelfPersona } from "../../services/persona/persona-client";
import { type EditKey, editsAt } from "../../services/saved-texts/saved-texts";
import { readNow, writeNow } from "../../services/server-data/changes";
import { useAnswer, type When } from "../../services/server-data/use-answer";
import { takeOver, watchChoices } from "../../services/shared-store/known-choices";
import { picksOf } from "../../services/writing/persona-picks";

export const PERSONA_FAILED = "Could not load how you sound";

const keyOf = ({ deviceKey }: Session) => [deviceKey, "own persona"] as const;

/**
 * How the user sounds. The keyboard's lists follow what another phone has picked, wherever this shows. Nothing is
 * told to the server for that: each call that writes has the persona loaded anew.
 */
export const useOwnPersona = (session: Session, when: When = {}) =>
  useAnswer({
    ...when,
    queryKey: keyOf(session),
    async ask() {
      const asked = watchChoices();
      const persona = await fetchSelfPersona(session);
      // A store that fails keeps nobody from how they sound.
      await takeOver(session, picksOf(persona), asked).catch(() => {});
      return persona;
    },
    failed: PERSONA_FAILED,
  });

export const toneKey = ({ deviceKey }: Session): EditKey => [deviceKey, "tone"];

/** What the user changes of how they sound. */
export const toneEdits = (session: Session) => editsAt<string>(toneKey(session));

/** Asks for the persona behind the screens that show it, and shows it there. */
export const readOwnPersona = (
  session: Session,
  ask = () => fetchSelfPersona(session),
): Promise<SelfPersona> => readNow(keyOf(session), ask);

/** Changes the persona, and shows it. */
export const changeOwnPersona = (
  session: Session,
  send: () => Promise<SelfPersona>,
): Promise<SelfPersona> => writeNow(keyOf(session), send);
