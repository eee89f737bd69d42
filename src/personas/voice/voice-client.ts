import { ask } from "../../services/http/ask";
import { path } from "../../services/http/path";
import { flag, id, recordReader, text } from "../../services/http/record-reader";
import type { Session } from "../../services/http/session";
import type { PersonaQuestion } from "../../services/persona/persona-client";

interface VoiceOptions {
  language?: string;
  user_first_name?: string;
  provider?: string;
  questions?: PersonaQuestion[];
}

export const fetchVoiceStatus = (session: Session) =>
  ask(session, "GET", path`/api/v1/persona/voice/status`, recordReader({ available: flag }));

/** Lets the phone talk to the interviewer's own service for a little while. */
export const mintVoiceEphemeral = (session: Session, options: VoiceOptions) =>
  ask(
    session,
    "POST",
    path`/api/v1/persona/voice/ephemeral`,
    recordReader({ ephemeral_token: id, model: text }),
    {
      body: {
        language: options.language || "auto",
        user_first_name: options.user_first_name || "",
        provider: options.provider || "gemini",
        questions: options.questions || [],
      },
      timeoutMs: 20_000,
    },
  );
