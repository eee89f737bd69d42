import { waitFor } from "@testing-library/react-native";
import { fetchSelfPersona } from "../services/persona/persona-client";
import { settleChoices } from "../services/shared-store/choices";
import { holdCalls } from "../services/testing";
import { saveWriterSuggestions } from "../services/writing/writer-list-sync";
import { followChoices } from "./follow-choices";
import { signedInPhone } from "./testing";

test("picks on the keyboard stay that come while the server hears of the app's last one", async () => {
  const { session, controls, stored, shell } = signedInPhone("leo@kiru.example");
  shell.config.change({ api_base_url: session.apiBaseUrl, auth_device_key: session.deviceKey });
  const stop = followChoices(shell);
  const heard = () => controls.requests().filter(({ method }) => method === "PATCH");
  const letGo = holdCalls("PATCH", "/api/v1/persona/me");

  await saveWriterSuggestions("rewrite", ["warm"], session);
  await waitFor(() => expect(globalThis.fetch).toHaveBeenCalled());
  stored.set("rewrite_styles", '["dry"]');
  const pulled = settleChoices(session);
  letGo();
  await pulled;

  expect(shell.config.get().rewrite_styles).toBe('["dry"]');
  expect(stored.get("rewrite_styles")).toBe('["dry"]');
  expect(heard()).toMatchObject([{}, { status: 200 }]);
  expect((await fetchSelfPersona(session)).rewrite_styles).toEqual(["dry"]);
  stop();
});
