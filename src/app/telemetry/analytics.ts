import { buildSettings } from "../../platform/app-life/build-settings";
import { onSessionEnd } from "../../services/http/ended-sessions";
import { fetchWithTimeout } from "../../services/http/fetch-with-timeout";

/** Names of what could carry the user's words, or a way into the account. */
const PRIVATE_NAMES = new Set([
  "text",
  "body",
  "draft",
  "message",
  "messages",
  "email",
  "phone",
  "screenshot",
  "notes",
  "content",
  "prompt",
  "password",
  "token",
]);

let distinctId = "";

/** Events from now on belong to this user, or with "" to nobody in particular. */
export function identifyAnalyticsUser(userId: string): void {
  distinctId = userId.trim();
}
onSessionEnd(() => identifyAnalyticsUser(""));

export const captureAppOpen = () => captureShellEvent("app_open");

/** Notes whether the keyboard makes suggestions. */
export const captureKeyboardEnabled = (enabled: boolean) =>
  captureShellEvent("keyboard_enabled", { enabled });

/** Sends one event; nobody waits for it, and a lost one is lost. */
export function captureShellEvent(event: string, properties: Record<string, unknown> = {}): void {
  const { posthogApiKey, posthogHost } = buildSettings;
  const apiKey = posthogApiKey.trim();
  if (!apiKey || !event) return;

  const allowed = Object.entries(properties).filter(
    ([name, value]) =>
      name &&
      !PRIVATE_NAMES.has(name.toLowerCase()) &&
      ["string", "number", "boolean"].includes(typeof value),
  );
  const body = {
    api_key: apiKey,
    event,
    distinct_id: distinctId || "anonymous",
    properties: {
      surface: "shell",
      platform: "android",
      ...Object.fromEntries(allowed),
      $lib: "kiru-type-shell",
    },
  };
  fetchWithTimeout(`${posthogHost.replace(/\/+$/, "")}/capture/`, {
    method: "POST",
    headers: { "Content-Type": "application/json" },
    body: JSON.stringify(body),
  }).catch(() => {});
}
