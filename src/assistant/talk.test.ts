/*
 * Drives the talk step by step against a fake server: opening, choosing and beginning tasks,
 * sending, failing, and notices. Tests either begin with `start`, which plans the server's answers
 * for given tasks, or take startServer's own answers and spoil a few. Both ways reach the talk
 * through talkOf, which adds quick looks at the messages, the list and the draft. Kept state,
 * drafts and answers outlast a talk, so they are forgotten after each test.
 */
import { draftAt, forgetDrafts } from "../services/drafts";
import type { Session } from "../services/http/session";
import { forgetKept } from "../services/kept";
import { forgetAnswers } from "../services/server-data/changes";
import { holdCalls, startServer } from "../services/testing";
import { findBegunTask } from "./ask-once";
import { openThread } from "./assistant-client";
import { conversationOf } from "./conversation";
import { currentWhere } from "./phone/current-where";
import { asksDelivery, searchDeliveryTexts } from "./phone/payment-texts";
import { messageDraft, talkIn } from "./talk";
import { askFor, known, taskList, wholeTask } from "./tasks";

// Unless a test sets its own answers, the phone knows no place, no question is about a parcel, and
// the search of the texts is "ready".
jest.mock("./phone/current-where", () => ({ currentWhere: jest.fn(async () => ({})) }));
jest.mock("./phone/payment-texts", () => ({
  asksDelivery: jest.fn(() => false),
  searchDeliveryTexts: jest.fn(async () => "ready"),
}));

const THREADS = "/api/v1/assistant/threads";
const isShown = () => true;
const SENDING = { areTextsOn: false, isShown };

/**
 * Bodies alternate, the user first, and ids join task and position: task("a", "Hi", "Hello") has
 * "a0" by the user and "a1" by the assistant.
 */
const task = (id: string, ...bodies: string[]) => ({
  id,
  title: `Task ${id}`,
  messages: bodies.map((body, at) => ({
    id: `${id}${at}`,
    role: at % 2 ? "assistant" : "user",
    body,
  })),
});

function talkOf(session: Session) {
  const conversation = conversationOf(session);
  const { state } = conversation;
  const { open, ...talk } = talkIn(conversation, session);
  return {
    ...talk,
    open: () => open(isShown),
    conversation,
    state,
    // Looks the open task up at each call, so it follows `threadId`. Without a known task it gives
    // an empty list.
    messages: () => known(wholeTask(session, state.get().threadId ?? ""))?.messages ?? [],
    listed: () => known(taskList(session))?.map(({ title }) => title),
    draft: draftAt(...messageDraft(session)),
  };
}

/** An assistant that knows these tasks, the latest first. */
function start(...tasks: ReturnType<typeof task>[]) {
  const { session, controls } = startServer();
  const plan = (method: string, path: string, answer: object) =>
    controls.answerNext({ method, path: THREADS + path, ...answer });
  // Planned 99 times, as the list may be read again and again within one test.
  plan("GET", "", { body: { items: tasks }, times: 99 });
  for (const known of tasks) plan("GET", `/${known.id}`, { body: known, times: 99 });
  const talk = talkOf(session);
  return {
    ...talk,
    plan,
    bodies: () => talk.messages().map(({ body }) => body),
    asked: () => controls.requests().map(({ method, path }) => `${method} ${path}`),
    sent: () => controls.requests().at(-1),
    /** Drafts alone outlive an end of the app. */
    restart() {
      // Drafts are left alone, and the session and its server stay the same; only the talk is made
      // anew.
      forgetKept();
      forgetAnswers();
      return talkOf(session);
    },
  };
}

afterEach(() => {
  forgetKept();
  forgetDrafts();
  forgetAnswers();
  jest.clearAllMocks();
});

test("it opens with the latest task, and from then on where the user has left off", async () => {
  const talk = start(task("b", "Rain?"), task("a", "Snow?"));
  await talk.open();
  expect(talk.bodies()).toEqual(["Rain?"]);

  await talk.choose("a");
  await talk.open();
  expect(talk.bodies()).toEqual(["Snow?"]);

  // What is typed here keeps the new task open, so the next opening doesn't go back to the latest
  // one.
  talk.beginTask();
  talk.draft.type("Hail");
  await talk.open();
  expect(talk.state.get().threadId).toBe("");
});

test.each(["a", ""])(
  "what was typed in the task %j is back there when Android has ended the app",
  async (threadId) => {
    const talk = start(task("b", "Rain?"), task("a", "Snow?"));
    await talk.open();
    if (threadId) await talk.choose(threadId);
    else talk.beginTask();
    talk.draft.type("Ha");
    // The new talk has the drafts to go by, and must find from them the task that was typed in.
    const { open, state } = talk.restart();
    await open();
    expect(state.get().threadId).toBe(threadId);
  },
);

test("what is typed before the latest task has come belongs to none that was open long ago", async () => {
  const talk = start(task("b", "Rain?"), task("a", "Snow?"));
  await talk.open();
  await talk.choose("a");
  const { open, state, draft } = talk.restart();
  // Holds back the list, so the typing falls between the start of the opening and its answer.
  const letGo = holdCalls("GET", THREADS);
  const opening = open();
  draft.type("Hail?");
  // This second opening has to end while the list is still held, and it settles on a new task
  // rather than on "a".
  await open();
  expect(state.get().threadId).toBe("");
  letGo();
  await opening;
});

test("what the user begins while the latest task is on its way isn't replaced by it", async () => {
  const talk = start(task("a", "Snow?"));
  talk.plan("POST", "", { body: task("new", "Hail?", "No.") });
  // Not awaited, so the question is sent while the opening is still under way.
  const opening = talk.open();
  await talk.send("Hail?", SENDING);
  await opening;
  expect(talk.bodies()).toEqual(["Hail?", "No."]);
  expect(talk.listed()).toEqual(["Task new", "Task a"]);
});

test("what is typed while the latest task is on its way begins a new one", async () => {
  const talk = start(task("a", "Snow?"));
  const opening = talk.open();
  // Two letters are enough to count as a task begun, though nothing was sent.
  talk.draft.type("Ha");
  await opening;
  expect(talk.state.get().threadId).toBe("");
});

test("a question about a parcel waits for the texts about it, and goes with the place", async () => {
  const talk = start(task("a", "Hi"));
  await talk.open();
  const steps: string[] = [];
  jest.mocked(asksDelivery).mockReturnValue(true);
  jest.mocked(searchDeliveryTexts).mockImplementation(async () => {
    steps.push("texts");
    return "failed";
  });
  jest.mocked(currentWhere).mockImplementation(async () => {
    steps.push("place");
    return { place: "Indiranagar" };
  });
  talk.plan("POST", "/a/messages", { body: task("a", "Hi", "Hello", "My parcels?", "None.") });

  // The search of the texts fails, yet the question still goes out, after both steps in this order
  // and without the spaces around it.
  await talk.send(" My parcels? ", { ...SENDING, areTextsOn: true });
  expect(steps).toEqual(["texts", "place"]);
  expect(talk.sent()).toMatchObject({
    path: `${THREADS}/a/messages`,
    body: { text: "My parcels?", place: "Indiranagar" },
  });
  expect(talk.bodies().at(-1)).toBe("None.");
});

test.each([
  [{ status: 402, body: { detail: "You are out of credits." } }, "You are out of credits."],
  [{ status: 404, text: "<html>" }, "That did not send. Try again."],
  [{ text: "<html>" }, "That did not send. Try again."],
  [{ body: {} }, "That did not send. Try again."],
  [{ text: "null" }, "That did not send. Try again."],
])("after the answer %j the question is back", async (answer, error) => {
  const talk = start(task("a", "Hi"));
  await talk.open();
  talk.plan("POST", "/a/messages", answer);
  talk.draft.type("Rain?");
  const sending = talk.send("Rain?", SENDING);
  // Checked before `sending` is awaited: the busy state and the emptied draft are there at once,
  // so what is typed next is a text of its own.
  expect(talk.state.get()).toMatchObject({ isBusy: true, pendingText: "Rain?" });
  expect(talk.draft.get()).toBe("");
  talk.draft.type("And snow?");
  await sending;
  // The question returns ahead of what was typed since, on its own line, so neither is lost.
  expect(talk.draft.get()).toBe("Rain?\nAnd snow?");
  expect(talk.state.get()).toMatchObject({ isBusy: false, pendingText: "", error });
  expect(talk.bodies()).toEqual(["Hi"]);
});

test("a question whose answer was lost is asked and paid for once, in an old task and in a new one", async () => {
  const { session, controls } = startServer();
  const { state, ...talk } = talkOf(session);
  await talk.open();
  const price = () => controls.requests().filter(({ method }) => method === "POST").length;
  // First the open task, then a new one. `count + 1` is the number of POSTs allowed so far, 1 and
  // then 2.
  for (const [count, path] of [`/${state.get().threadId}/messages`, ""].entries()) {
    if (!path) talk.beginTask();
    // The server takes the question in, but the phone sees a 502.
    const lost = { method: "POST", path: THREADS + path, status: 502, acts: true };
    controls.answerNext(lost);
    // Nor does the look after it arrive.
    const look = path ? path.replace("/messages", "") : "";
    controls.answerNext({ method: "GET", path: THREADS + look, status: 502 });
    await talk.send("Will it rain?", SENDING);
    expect(talk.draft.get()).toBe("Will it rain?");
    // The second try finds the question already on the server and posts nothing.
    await talk.send("Will it rain?", SENDING);
    expect([state.get().error, price()]).toEqual(["", count + 1]);
    expect(talk.messages().at(-2)).toMatchObject({ role: "user", body: "Will it rain?" });
  }
});

test("a question that shows, though its answer was lost, can be asked again", async () => {
  const { session, controls } = startServer();
  const talk = talkOf(session);
  await talk.open();
  const path = `${THREADS}/${talk.state.get().threadId}`;
  const price = () => controls.requests().filter(({ method }) => method === "POST").length;
  controls.answerNext({ method: "POST", path: `${path}/messages`, status: 502, acts: true });
  controls.answerNext({ method: "GET", path, status: 502 });
  await talk.send("Any news?", SENDING);
  // Reading the task brings the question into view, so asking again is meant as a second question
  // and costs a second POST.
  await askFor(wholeTask(session, talk.state.get().threadId ?? ""));
  await talk.send("Any news?", SENDING);
  expect([talk.state.get().error, price()]).toEqual(["", 2]);
});

test("a task that was begun after a failed question is looked into once", async () => {
  const { session, controls } = startServer();
  const talk = talkOf(session);
  await talk.open();
  talk.beginTask();
  controls.answerNext({ method: "POST", path: THREADS, status: 502 });
  await talk.send("Any news?", SENDING);
  // Begun past the talk, so it is a task that the failed question might have begun, and gets one
  // look. The later searches must not read it again.
  const { id } = await openThread(session, "Hail?");
  const path = `${THREADS}/${id}`;
  for (const _opening of [1, 2, 3]) await findBegunTask(session);
  expect(controls.requests().filter((request) => request.path === path)).toHaveLength(1);
});

test("a question is asked also while the tasks can't be listed", async () => {
  const { session, controls } = startServer();
  // The list fails for the whole test; the question must go out regardless and leave no error.
  controls.answerNext({ method: "GET", path: THREADS, status: 503, times: 99 });
  const talk = talkOf(session);
  await talk.open();
  await talk.send("Hail?", SENDING);
  expect([talk.messages()[0]?.body, talk.state.get().error]).toEqual(["Hail?", ""]);
});

test("nothing is sent while a chosen task is read, or it would go into the other one", async () => {
  const talk = start(task("b", "Rain?"), task("a", "Snow?"));
  await talk.open();
  const choosing = talk.choose("a");
  talk.draft.type("Yes, send it");
  // The read of "a" is still under way, so sending does nothing and the words stay in the draft.
  await talk.send("Yes, send it", SENDING);
  expect(talk.draft.get()).toBe("Yes, send it");
  await choosing;
  expect(talk.bodies()).toEqual(["Snow?"]);

  // No answer is planned for this id, so the reading fails and "a" stays open.
  await talk.choose("gone");
  expect(talk.state.get()).toMatchObject({ threadId: "a", error: "Could not open that task." });
  expect(talk.asked().join()).not.toContain("POST");
});

test("a new task leaves the old one in the list, and begins with the next message", async () => {
  const talk = start(task("b", "Rain?"), task("a", "Snow?"));
  await talk.open();
  await talk.choose("a");
  talk.beginTask();
  // The server lists "b" first, but the chosen "a" has moved ahead of it.
  expect(talk.listed()).toEqual(["Task a", "Task b"]);
  expect(talk.bodies()).toEqual([]);
  talk.plan("POST", "", { body: task("c", "Hail?") });
  await talk.send("Hail?", SENDING);
  expect(talk.listed()).toEqual(["Task c", "Task a", "Task b"]);
});

describe("a notice about the budget", () => {
  const NOTICE = task("n", "80% is spent");

  test("shows where no task is open, and only then", async () => {
    const talk = start();
    await talk.open();
    talk.plan("GET", "/n", { body: { ...NOTICE, title: "" }, times: 9 });
    // Typed words count as something begun: the notice is listed, as "Budget" since its own title
    // is empty, but not opened.
    talk.draft.type("Dear");
    await talk.showNotice("n");
    expect(talk.bodies()).toEqual([]);
    expect(talk.listed()).toEqual(["Budget"]);
    talk.draft.type("");
    await talk.showNotice("n");
    expect(talk.bodies()).toEqual(["80% is spent"]);
  });

  test("doesn't take the user out of what they say meanwhile", async () => {
    const talk = start();
    await talk.open();
    talk.plan("GET", "/n", { body: NOTICE });
    talk.plan("POST", "", { body: task("a", "Snow?") });
    // Both start together, and the user's own question decides which task is open at the end.
    await Promise.all([talk.showNotice("n"), talk.send("Snow?", SENDING)]);
    expect(talk.bodies()).toEqual(["Snow?"]);
  });
});

test("what comes for another task than the open one changes nothing", async () => {
  const { state, conversation, ...talk } = start(task("a", "Snow?"));
  await talk.open();
  const [message] = talk.messages();
  if (!message) throw new Error("No message");
  const changed = { ...message, body: "Sent" };
  // The id of the task goes along with the change, so what is meant for "b" passes by the open
  // "a".
  talk.replaceMessage("b", changed);
  conversation.complainOf("b", "The email did not send.");
  expect([talk.messages(), state.get().error]).toEqual([[message], ""]);
  talk.replaceMessage("a", changed);
  expect(talk.bodies()).toEqual(["Sent"]);
});
