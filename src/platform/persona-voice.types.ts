export interface EmbeddedVoiceOptions {
  /** What the interviewer is to ask; may be empty. */
  questions: readonly object[];
  /** Who lends the voice: "gemini" or "chatgpt". */
  voiceEngine: string;
  /** Lets the phone talk to that service for a little while. */
  voiceToken: string;
  voiceModel: string;
}

/** "ready" when the user can talk, "user_said" with their latest words, "error"; others may come. */
export interface PersonaVoiceEvent {
  type: string;
  text?: string;
}
