import { fieldsOf, textOf } from "../../../services/http/json-record";
import { romanizeTranscript } from "../../../words/romanize-transcript";

// The Gemini Live API: where it is, what it is told first, and how its messages are read.

/** Tokens that the app's server had made for one interview are good for a method of their own. */
export function websocketUrl(origin: string, token: string): string {
  const method = token.startsWith("auth_tokens/")
    ? "BidiGenerateContentConstrained?access_token="
    : "BidiGenerateContent?key=";
  const service = "/ws/google.ai.generativelanguage.v1alpha.GenerativeService.";
  const key = encodeURIComponent(token).replace(/%2F/gi, "/");
  return origin.replace(/^http/, "ws") + service + method + key;
}

export function setupPayload(model: string): object {
  const transcription = { languageCodes: ["en-US"], mode: "VERBATIM" };
  return {
    setup: {
      model: model.includes("/") ? model : `models/${model}`,
      generationConfig: { responseModalities: ["AUDIO"] },
      inputAudioTranscription: transcription,
      outputAudioTranscription: transcription,
      realtimeInputConfig: {
        activityHandling: "NO_INTERRUPTION",
        automaticActivityDetection: {
          disabled: false,
          startOfSpeechSensitivity: "START_SENSITIVITY_LOW",
          endOfSpeechSensitivity: "END_SENSITIVITY_LOW",
          prefixPaddingMs: 300,
          silenceDurationMs: 800,
        },
      },
    },
  };
}

/** The message of a frame; null for one that can't be read. */
export function decodeFrame(data: string | ArrayBuffer): unknown {
  try {
    return JSON.parse(typeof data === "string" ? data : new TextDecoder().decode(data));
  } catch {
    return null;
  }
}

/** The service writes its names in either case. */
export function fieldOf(record: unknown, name: string): unknown {
  const fields = fieldsOf(record);
  return fields[name] || fields[name.replace(/[A-Z]/g, (letter) => `_${letter.toLowerCase()}`)];
}

/**
 * Transcriptions stand in the content or beside it; those in letters that can't be read are none.
 */
export function pickText(message: unknown, name: string): string {
  const textIn = (place: unknown) =>
    romanizeTranscript(textOf(fieldsOf(fieldOf(place, name)).text).trim()).trim();
  return textIn(fieldOf(message, "serverContent")) || textIn(message);
}
