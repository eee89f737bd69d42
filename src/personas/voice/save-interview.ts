import { createDeeds } from "../../services/deeds";
import { ApiError } from "../../services/http/api-error";
import type { Session } from "../../services/http/session";
import {
  fetchSelfPersona,
  onboardSelfPersonaFromTranscript,
  type SelfPersona,
} from "../../services/persona/persona-client";
import { watchChoices } from "../../services/shared-store/known-choices";
import { syncWriterSuggestionsFromPersona } from "../../services/writing/writer-list-sync";
import { changeOwnPersona, toneEdits } from "../you/own-persona";

const interviews = createDeeds<SelfPersona>();

/** Makes the user's persona of what they said, and tells the keyboard and home. */
export async function saveInterview(
  session: Session,
  transcript: string,
  firstName: string,
): Promise<void> {
  // The answer takes its time: what is picked meanwhile is newer.
  const asked = watchChoices();
  const { inTurn, forget } = toneEdits(session);
  const persona = await inTurn(async () => {
    const told = await changeOwnPersona(session, () =>
      interviews(session).once({
        what: transcript,
        look: () => fetchSelfPersona(session),
        send: () => onboardSelfPersonaFromTranscript(session, transcript, firstName),
        find: (now, before) => (JSON.stringify(now) === JSON.stringify(before) ? null : now),
      }),
    );
    // They changed what the user has told anew.
    forget();
    return told;
  });
  await syncWriterSuggestionsFromPersona(persona, session, asked);
}

/** Whether the server can't make a persona of these words, however often they are sent. */
export const isRefusal = (failure: unknown): boolean =>
  failure instanceof ApiError && [400, 422].includes(failure.status);
