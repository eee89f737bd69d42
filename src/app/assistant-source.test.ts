import { fetchThreads } from "../services/writing/threads-client";
import { openAssistantSource } from "./assistant-source";
import { navigate } from "./shell";
import { closeOverlay, initialShellState, popShell } from "./shell-state";
import { signedInPhone } from "./testing";

const ASSISTANT = { kind: "assistant" } as const;

function onAssistant() {
  const { shell, session, controls } = signedInPhone("asha@kiru.example");
  shell.config.change({ api_base_url: session.apiBaseUrl, auth_device_key: session.deviceKey });
  shell.navigation.set(initialShellState(ASSISTANT));
  return {
    shell,
    session,
    controls,
    latestThread: async () => (await fetchThreads(session)).items[0],
  };
}

test.each([
  ["kiru://find/f%201", { kind: "finds", findId: "f 1" }],
  ["KIRU://Room/r1", { kind: "finds", start: "rooms", roomId: "r1" }],
  ["kiru://zone/anything", { kind: "battlezone" }],
  ["kiru://write/humanize", { kind: "writer", face: "humanize" }],
  ["kiru://write/poetry", ASSISTANT],
  ["kiru://find/", ASSISTANT],
  ["kiru://room/%E0%A4%A", ASSISTANT],
  ["kiru://person/nobody", ASSISTANT],
  ["find", ASSISTANT],
])("%s leads from the assistant to %o", async (link, overlay) => {
  const { shell } = onAssistant();
  await openAssistantSource(shell, link);
  expect(shell.navigation.get().overlay).toEqual(overlay);
});

test("a person opens once, and not over what the user has gone on to", async () => {
  const { shell, latestThread } = onAssistant();
  const thread = await latestThread();
  const open = () => openAssistantSource(shell, `kiru://person/${thread?.id}`);

  await Promise.all([open(), open()]);
  expect(shell.navigation.get()).toMatchObject({
    overlay: { kind: "contact", thread },
    history: [{ overlay: ASSISTANT, place: "home" }],
  });

  navigate(shell, popShell);
  const late = open();
  navigate(shell, closeOverlay);
  await late;
  expect(shell.navigation.get().overlay.kind).toBe("none");
});

test("a person is found on a later page, but not for ever", async () => {
  const { shell, session, controls } = onAssistant();
  const first = await fetchThreads(session);
  const [later] = (await fetchThreads(session, first.next_cursor)).items;
  await openAssistantSource(shell, `kiru://person/${later?.id}`);
  expect(shell.navigation.get().overlay).toEqual({ kind: "contact", thread: later });

  shell.navigation.set(initialShellState(ASSISTANT));
  const asked = controls.requests().length;
  const body = { items: [], next_cursor: "again" };
  controls.answerNext({ path: "/api/v1/threads", body, times: 99 });
  await openAssistantSource(shell, "kiru://person/nobody");
  expect(shell.navigation.get().overlay).toEqual(ASSISTANT);
  expect(controls.requests()).toHaveLength(asked + 2);
});
