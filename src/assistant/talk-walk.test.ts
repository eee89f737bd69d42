// Somebody talks with the assistant, leaves and comes back, while their other phone does the same. Answers
// take up to 6 s, and some are lost.
import { focusManager } from "@tanstack/react-query";
import { act, renderHook } from "@testing-library/react-native";
import { fakeKeyboardSide } from "../platform/testing";
import { draftAt, forgetDrafts } from "../services/drafts";
import { forgetKept } from "../services/kept";
import { forgetAnswers } from "../services/server-data/changes";
import { dice, slowNetwork, startServer, walkSeeds } from "../services/testing";
import { passSlowly } from "../ui/testing";
import type { AssistantThread } from "./assistant-client";
import { sendMail } from "./messages/staged";
import { messageDraft } from "./talk";
import { useTalk } from "./use-talk";

afterEach(() => {
  forgetKept();
  forgetDrafts();
  forgetAnswers();
});

// The deeds, the pauses and Math.random all draw from one `roll`, so an added or dropped draw
// shifts whatever follows it in a walk.
test.each(walkSeeds())("walk %i ends with the talk as the server has it", async (seed) => {
  const roll = dice(seed);
  // An empty list gives undefined, which is why callers go on with `?.`.
  const pick = <Value>(values: readonly Value[]) => values[Math.floor(roll() * values.length)];
  jest.spyOn(Math, "random").mockImplementation(roll);
  fakeKeyboardSide();
  const { session, signIn } = startServer();
  const draft = draftAt(...messageDraft(session));

  // Taken before slowNetwork is called, so that the other phone's calls go to the fetch that stood
  // before it.
  const reachServer = jest.mocked(globalThis.fetch).getMockImplementation();
  const otherPhone = signIn("asha@kiru.example");
  /** The other phone has a good line. */
  async function there<Told>(path: string, text?: string): Promise<Told> {
    const headers = {
      Authorization: `Bearer ${otherPhone.deviceKey}`,
      "Content-Type": "application/json",
    };
    const url = `${session.apiBaseUrl}/api/v1/assistant/threads${path}`;
    const options = text ? { method: "POST", body: JSON.stringify({ text }) } : {};
    const answer = reachServer?.(url, { headers, ...options });
    await passSlowly(2000);
    return (await answer)?.json();
  }
  const network = slowNetwork(roll);

  const open = () => renderHook(() => useTalk(session));
  let assistant = open();
  // Looked up afresh at each call: leaving replaces `assistant`, and a value held from before
  // would be stale.
  const now = () => assistant.result.current;
  const state = () => now().conversation.state.get();

  let said = 0;
  const newText = () => {
    // The count makes each new text unique, so it can serve as a key in `sentIn`.
    said += 1;
    return roll() < 0.3 ? `Email ivo@post.example about tea ${said}` : `Weather in Goa ${said}`;
  };
  /** In which tasks the user has sent a text. */
  const sentIn = new Map<string, Set<string>>();
  const sentMails = new Set<string>();

  function send(text: string) {
    const { threadId, isBusy } = state();
    // A lost answer can't be looked up where nothing was known before.
    if (isBusy || !now().tasks.answer) return;
    // Noted before sending, so a question whose answer gets lost counts too. The id "" stands for
    // a task yet to begin.
    sentIn.set(text, (sentIn.get(text) ?? new Set()).add(threadId ?? ""));
    // Not awaited: the walk goes on while the answer is on its way.
    act(() => void now().send(text, { areTextsOn: false, isShown: now().isShown }));
  }
  function comeBack() {
    act(() => focusManager.setFocused(false));
    act(() => focusManager.setFocused(true));
  }

  // Sending stands twice, so it is picked in two of nine cases on average.
  const deeds: (() => unknown)[] = [
    () => send(draft.get() || newText()),
    () => send(draft.get() || newText()),
    () => act(now().beginTask),
    () => act(() => void now().choose(pick(now().tasks.answer ?? [])?.id ?? "")),
    comeBack,
    async function leave() {
      // Answers can arrive during these up to 5 s, while no hook is mounted.
      assistant.unmount();
      await passSlowly(roll() * 5000);
      assistant = open();
    },
    function mail() {
      const { task, conversation, replaceMessage } = now();
      const message = pick(task?.messages.filter((other) => other.pending_mail) ?? []);
      if (!task || message?.pending_mail?.status !== "pending" || state().isBusy) return;
      const shown = { session, threadId: task.id, message, conversation };
      act(() => void sendMail({ ...shown, onChange: replaceMessage }));
    },
    () => there(`/${state().threadId ?? ""}/messages`, `Weather in Pune ${said}`),
    () => there("", `Weather in Hampi ${said}`),
  ];

  let before: AssistantThread | undefined;
  function check() {
    const { task } = now();
    const ids = task?.messages.map(({ id }) => id) ?? [];
    expect(ids).toEqual([...new Set(ids)]);
    if (before && before.id === task?.id) {
      // Between two looks at the same task messages may be added, but none may vanish.
      expect(ids).toEqual(expect.arrayContaining(before.messages.map(({ id }) => id)));
    }
    before = task;
    for (const { id, pending_mail } of task?.messages ?? []) {
      // A mail once seen as sent must not show another status later.
      if (pending_mail?.status === "sent") sentMails.add(id);
      else expect(sentMails).not.toContain(id);
    }
    if (task) expect(state().error).not.toBe("Could not open Assistant.");
  }

  for (let step = 0; step < 30; step += 1) {
    await pick(deeds)?.();
    // About three in ten deeds are followed by the next one without a pause, so deeds overlap with
    // calls still under way.
    await passSlowly(roll() < 0.3 ? 0 : roll() * 6000);
    check();
  }

  // With the line calm, 90 s let the calls under way end. Coming back and 10 s more let the phone
  // catch up with the server before the two are compared.
  network.isCalm = true;
  await passSlowly(90_000);
  comeBack();
  await passSlowly(10_000);
  check();

  const { items } = await there<{ items: { id: string; title: string }[] }>("");
  expect(now().tasks).toMatchObject({ answer: items, error: "" });
  const all: AssistantThread[] = [];
  for (const { id } of items) all.push(await there(`/${id}`));
  const shown = (task?: AssistantThread) =>
    task?.messages.map(({ id, pending_mail }) => [id, pending_mail?.status]);
  // With no task open both sides are undefined, and so equal.
  expect(shown(now().task)).toEqual(shown(all.find(({ id }) => id === state().threadId)));
  // Nobody is left with a question that was answered.
  expect(now().task?.messages.map(({ body }) => body) ?? []).not.toContain(draft.get());
  for (const [text, places] of sentIn) {
    const standing = all.flatMap(({ messages }) => messages.filter(({ body }) => body === text));
    // At most one copy may stand for each task the text was sent in: sent from a new task and
    // again from an old one, it may stand twice. Fewer is fine, since a question can be lost on
    // the way.
    expect(standing.length).toBeLessThanOrEqual(places.size);
  }
});
