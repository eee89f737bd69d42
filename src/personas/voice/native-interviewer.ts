import {
  cancelEmbeddedPersonaVoice,
  finishEmbeddedPersonaVoice,
  startEmbeddedPersonaVoice,
} from "../../platform/persona-voice";
import type { Session } from "../../services/http/session";
import type { PersonaQuestion } from "../../services/persona/persona-client";
import { mintVoiceEphemeral } from "./voice-client";

const PROVIDERS = ["gemini", "chatgpt"];

interface Call {
  session: Session;
  questions: PersonaQuestion[];
  /** The interviewer was called, and is to be ready soon. */
  onCalled: () => void;
  /** Whether nobody waits for the interview any more. */
  isLate: () => boolean;
}

/** Starts the phone's own interviewer with the first voice that it gets. */
export async function callNativeInterviewer({ session, questions, onCalled, isLate }: Call) {
  let failure: unknown;
  for (const provider of PROVIDERS) {
    try {
      const grant = await mintVoiceEphemeral(session, { provider, questions });
      if (isLate()) return;
      onCalled();
      await startEmbeddedPersonaVoice({
        questions,
        voiceEngine: provider,
        voiceToken: grant.ephemeral_token,
        voiceModel: grant.model,
      });
      // It was called off before it had started.
      if (isLate()) cancelEmbeddedPersonaVoice();
      return;
    } catch (refusal) {
      if (isLate()) return;
      failure = refusal;
    }
  }
  throw failure;
}

/** What is said to the phone's own interviewer, also when that takes several talks. */
export function createNativeTalk() {
  let before = "";

  async function finish(): Promise<string> {
    const said = await finishEmbeddedPersonaVoice().catch((failure) => {
      if (before) return "";
      throw failure;
    });
    return [before, said].filter(Boolean).join("\n");
  }

  return {
    /** Ends it; gives the transcript. */
    finish,
    /** Ends it for now. What was said stays for the next talk. */
    async rest(): Promise<void> {
      before = await finish().catch(() => "");
      cancelEmbeddedPersonaVoice();
    },
  };
}
