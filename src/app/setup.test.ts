import { waitFor } from "@testing-library/react-native";
import { comeBack } from "../platform/testing";
import { onboardSelfPersona } from "../services/persona/persona-client";
import { serverData } from "../services/server-data/server-data";
import { startListeners } from "./listeners";
import { finishLogin } from "./session";
import { finishFullWizard, resumeSetup } from "./setup";
import { navigate } from "./shell";
import { pushOverlay, type ShellState } from "./shell-state";
import { startShell } from "./startup";
import { GRANTS_DISMISSED, signedInPhone } from "./testing";

const ASHA = "asha@kiru.example";
const NEWCOMER = "leo@kiru.example";
const PERSONA = "/api/v1/persona/me";
const CATALOGUE = "/api/v1/finds/rooms/catalog";

const signedOutPhone = (email: string) =>
  signedInPhone(email, { ...GRANTS_DISMISSED, auth_device_key: "" });

test.each([
  [PERSONA, { status: 503 }],
  [PERSONA, { body: {} }],
  [PERSONA, { body: null }],
  [CATALOGUE, { status: 503 }],
  [CATALOGUE, { body: null }],
])("who comes back while %s answers %j isn't set up anew", async (path, answer) => {
  const { shell, session, controls, stored } = signedOutPhone(ASHA);
  controls.answerNext({ path, method: "GET", ...answer, times: 9 });
  await finishLogin(shell, session);
  expect(shell.navigation.get().overlay.kind).toBe("none");
  const flags = ["profile_setup_done", "interests_setup_done"].map((key) => stored.get(key));
  expect(flags).not.toContain("false");
});

test.each<[string, object, (state: ShellState) => ShellState]>([
  ["stays on Home", { kind: "wizard", mode: "full" }, (state) => state],
  ["opens a page", { kind: "assistant" }, (state) => pushOverlay(state, { kind: "assistant" })],
])("a newcomer known at their return who %s meanwhile sees %o", async (_, overlay, go) => {
  const { shell, session, controls } = signedOutPhone(NEWCOMER);
  controls.answerNext({ path: PERSONA, method: "GET", status: 503 });
  controls.answerNext({ path: CATALOGUE, method: "GET", status: 503 });
  await finishLogin(shell, session);
  expect(shell.navigation.get().overlay.kind).toBe("none");

  const stop = startListeners(shell);
  shell.ready.set(true);
  await comeBack();
  navigate(shell, go);
  await waitFor(() => expect(shell.config.get().interests_setup_done).toBe(false));
  await waitFor(() => expect(shell.navigation.get().overlay).toMatchObject(overlay));
  await shell.drainShares();
  stop();
});

test("who had answered before the app was ended isn't asked anew because the server can't tell", async () => {
  const { shell, session, controls } = signedInPhone(NEWCOMER, {
    ...GRANTS_DISMISSED,
    profile_setup_done: "false",
    interests_setup_done: "false",
  });
  await onboardSelfPersona(session, { name: "Leo" });
  controls.answerNext({ path: PERSONA, method: "GET", status: 503 });
  controls.answerNext({ path: CATALOGUE, method: "GET", status: 503 });
  await startShell(shell, new AbortController().signal);
  expect(shell.navigation.get().overlay.kind).toBe("none");
  await resumeSetup(shell);
  expect(shell.navigation.get().overlay).toEqual({ kind: "wizard", mode: "interestsOnly" });
});

test("who has just answered counts as set up, whatever a server says that is behind", async () => {
  const { shell, session, controls, stored } = signedInPhone(NEWCOMER, GRANTS_DISMISSED);
  controls.behave({ lagMs: 3000 });
  await onboardSelfPersona(session, { name: "Leo" });
  await finishFullWizard(shell, { profileDone: true, interestsDone: true });
  expect(stored.get("profile_setup_done")).toBe("true");
});

test("what a return learns of somebody shows on Home, which had asked in vain", async () => {
  const { shell, session, controls } = signedOutPhone(ASHA);
  controls.answerNext({ path: PERSONA, method: "GET", status: 503 });
  await finishLogin(shell, session);
  const shown = () => serverData.getQueryData([session.deviceKey, "own persona"]);
  expect(shown()).toBeUndefined();
  await resumeSetup(shell);
  expect(shown()).toMatchObject({ display_name: expect.stringMatching(/^Asha/) });
});

test("nobody who is set up is asked about again", async () => {
  const { shell, session, controls } = signedOutPhone(ASHA);
  await finishLogin(shell, session);
  const before = controls.requests().length;
  await resumeSetup(shell);
  expect(controls.requests()).toHaveLength(before);
});
