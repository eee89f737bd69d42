/** What an app asks the phone's user for. */
export type Permission =
  "microphone" | "location" | "camera" | "notifications" | "sms" | "calendar" | "calendarChanges";

/** "never_ask_again" is a refusal for good: only the settings page can undo it. */
export type PermissionAnswer = "granted" | "denied" | "never_ask_again";

/**
 * What becomes of a request: "not_asked" is an earlier refusal for good, so no question was shown, and "lost" a
 * question that went before anybody had answered it.
 */
export type RequestAnswer = PermissionAnswer | "not_asked" | "lost";

/** Why the app asks, in a dialog of its own. */
export interface Rationale {
  title: string;
  message: string;
  buttonPositive: string;
  buttonNegative: string;
}
