/** A push message, as far as the app reads it. */
export interface PushMessage {
  /** The phone's name for it; the same message has the same one. */
  messageId?: string;
  data?: Record<string, unknown>;
  notification?: { title?: string; body?: string };
}
