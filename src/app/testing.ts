import { fakeKeyboardSide } from "../platform/testing";
import { startServer } from "../services/testing";
import { createShell } from "./create-shell";

/** The store of somebody who is signed in to the local server, and that server. */
export function signedInPhone(email: string, texts: Record<string, string> = {}) {
  const server = startServer(email);
  const phone = fakeKeyboardSide({
    onboarded: "true",
    api_base_url: server.baseUrl,
    auth_device_key: server.deviceKey,
    ...texts,
  });
  return { ...server, ...phone, shell: createShell() };
}
