import { request } from "../http/core-request";
import type { PersonaQuestion } from "./persona-client";

/** Lets the phone talk to the interviewer's own service for a little while. */
export interface VoiceEphemeral {
  ephemeral_token: string;
  model: string;
}

export interface VoiceOptions {
  language?: string;
  user_first_name?: string;
  provider?: string;
  questions?: PersonaQuestion[];
}

export const fetchVoiceStatus = (baseUrl: string, deviceKey: string) =>
  request<unknown>(baseUrl, deviceKey, "GET", "/api/v1/persona/voice/status");

export const mintVoiceEphemeral = (baseUrl: string, deviceKey: string, options: VoiceOptions) =>
  request<VoiceEphemeral>(
    baseUrl,
    deviceKey,
    "POST",
    "/api/v1/persona/voice/ephemeral",
    {
      language: options.language || "auto",
      user_first_name: options.user_first_name || "",
      provider: options.provider || "gemini",
      questions: options.questions || [],
    },
    20_000,
  );
