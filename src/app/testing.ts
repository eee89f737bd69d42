import { fakeKeyboardSide } from "../platform/testing";
import { startServer } from "../services/testing";
import { createShell } from "./create-shell";

/** What the store holds when nothing of the keyboard is to be asked for any more. */
export const GRANTS_DISMISSED = {
  settings_json: '{"startup_dismiss_accessibility":true,"startup_dismiss_keyboard":true}',
};

/** The store of somebody who is signed in to the local server, and that server. */
export function signedInPhone(email: string, texts: Record<string, string> = {}) {
  const server = startServer(email);
  const phone = fakeKeyboardSide({
    onboarded: "true",
    api_base_url: server.session.apiBaseUrl,
    auth_device_key: server.session.deviceKey,
    ...texts,
  });
  return { ...server, ...phone, shell: createShell() };
}
