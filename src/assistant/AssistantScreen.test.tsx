/*
 * Runs the assistant's screen against a fake server and checks what people see when answers are
 * slow, lost, old or failing. Tests plan the server's answers through controls, let time go by
 * with pass, and unmount and show the screen again to leave and return. A second sign-in to the
 * same account plays another phone. Drafts and answers outlive a screen, so they are forgotten
 * after each test.
 */
import { focusManager } from "@tanstack/react-query";
import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { fakeKeyboardSide } from "../platform/testing";
import { forgetDrafts } from "../services/drafts";
import { LONGEST_LAG_MS } from "../services/http/just-told";
import { forgetKept } from "../services/kept";
import { forgetAnswers } from "../services/server-data/changes";
import { startServer } from "../services/testing";
import { button, pass, press, pressBack, tap } from "../ui/testing";
import { AssistantScreen } from "./AssistantScreen";
import { listThreads, readThread, sendMessage } from "./assistant-client";

const THREADS = "/api/v1/assistant/threads";
/** Longer than a chip takes no press, and than the assistant thinks. */
const A_WHILE = 3000;

beforeEach(() => {
  fakeKeyboardSide();
});
afterEach(() => {
  forgetKept();
  forgetDrafts();
  forgetAnswers();
});

/**
 * Renders nothing yet, so that a test can plan answers before the first opening. Each show opens a
 * new screen with the same session, while otherPhone has its own session on the account.
 */
function startPhone(email: string) {
  const { session, signIn, controls } = startServer(email);
  const onBack = jest.fn();
  const show = async () => {
    const shown = render(<AssistantScreen {...session} onBack={onBack} onOpenSource={jest.fn()} />);
    await pass(A_WHILE);
    return shown;
  };
  return { controls, onBack, show, otherPhone: signIn(email) };
}

/**
 * The unmount in the result belongs to this first screen; a later show returns its own.
 */
async function open(email = "leo@kiru.example") {
  const phone = startPhone(email);
  return { ...phone, ...(await phone.show()) };
}

const field = () => screen.getByLabelText("Message the assistant");
const type = (text: string) => fireEvent.changeText(field(), text);

test("a chip fills the field, a failure gives the question back, and both outlive the screen", async () => {
  const { controls, unmount, show } = await open();
  await press("Weather");
  expect(field().props.value).toBe("weather in ");
  type("weather in Pune");
  // The delay keeps the question under way while the lines below look at the screen.
  controls.answerNext({ path: THREADS, method: "POST", status: 503, body: {}, delayMs: 1000 });
  await press("Send");
  expect(field().props.value).toBe("");
  expect(screen.getByText("weather in Pune")).toBeTruthy();
  expect(screen.getByRole("progressbar", { name: "Assistant is writing" })).toBeTruthy();
  expect(button("New task")).toBeDisabled();
  type("And in Goa?");
  expect(button("Send")).toBeDisabled();

  // The screen goes while the question is still unanswered, so the failure arrives with nobody
  // there to see it.
  unmount();
  await pass(A_WHILE);
  const { unmount: leave } = await show();
  // The question that failed comes back ahead of what was typed since, on a line of its own.
  expect(field().props.value).toBe("weather in Pune\nAnd in Goa?");
  expect(screen.getByRole("alert")).toBeTruthy();

  // Read once, it doesn't greet whoever comes back.
  leave();
  await show();
  expect(field().props.value).toBe("weather in Pune\nAnd in Goa?");
  expect(screen.queryByRole("alert")).toBeNull();
});

test("the latest task doesn't push away what a new one could begin with", async () => {
  const { controls, show } = startPhone("asha@kiru.example");
  // Opening lets 3000 ms go by and the list takes 4000, so the screen is still waiting at the
  // first look and done at the second.
  controls.answerNext({ path: THREADS, delayMs: A_WHILE + 1000 });
  await show();
  expect(screen.getByRole("progressbar", { name: "Opening" })).toBeTruthy();
  expect(screen.queryByRole("button", { name: "What did I save?" })).toBeNull();
  await pass(A_WHILE);
  expect(screen.getByText("Among your saves:")).toBeTruthy();
});

// Each row is the end of the title, the role that must show, and how the server treats the read of
// the open task.
test.each([
  ["is on its way", "progressbar", { never: true }],
  ["can't be read", "alert", { status: 503, times: 9 }],
] as const)(
  "an open task that %s doesn't look like a new one to who was typing",
  async (_, role, answer) => {
    const { controls, show, otherPhone } = startPhone("asha@kiru.example");
    const [latest] = await listThreads(otherPhone);
    const { unmount } = await show();
    type("And then?");
    unmount();
    // Android has ended the app.
    forgetKept();
    // The drafts are not forgotten here: what was typed has to survive the end of the app.
    forgetAnswers();
    controls.answerNext({ path: `${THREADS}/${latest?.id}`, method: "GET", ...answer });
    await show();
    expect(screen.getAllByRole(role)).toHaveLength(1);
    expect(screen.queryByRole("button", { name: "What did I save?" })).toBeNull();
  },
);

test("only the newest reply has chips, and a new task begins with the starters", async () => {
  await open();
  await press("What did I save?");
  await pass(A_WHILE);
  // "Add event" is one of the starters, so its absence shows that they don't come back under a
  // reply.
  expect(screen.queryByRole("button", { name: "Add event" })).toBeNull();
  await press("New task");
  expect(button("Add event")).toBeTruthy();
  await press("Recent");
  await pass(A_WHILE);
  await press(/^What did I save/i);
  await pass(A_WHILE);
  expect(screen.queryByRole("button", { name: "Add event" })).toBeNull();
});

test("the phone's back leaves the assistant from its other views, the arrow only these", async () => {
  const { onBack } = await open();
  await press("Recent");
  await pass(A_WHILE);
  await press("Back");
  await pass(A_WHILE);
  // The arrow in Recent led back to the conversation and did not leave the assistant.
  expect(onBack).not.toHaveBeenCalled();
  await press("Your avatar");
  await pressBack();
  expect(onBack).toHaveBeenCalledTimes(1);
});

/** Keeps what the server answers from now on to itself, until it is let go. */
function holdAnswers(method: string, path: string): () => void {
  const calls = jest.mocked(globalThis.fetch);
  // Kept before the mock is replaced, as the new implementation still has to reach the server.
  const reachServer = calls.getMockImplementation();
  let letGo = () => {};
  const held = new Promise<void>((resolve) => {
    letGo = resolve;
  });
  calls.mockImplementation(async (url, options) => {
    const answer = (await reachServer?.(url, options)) ?? Response.error();
    // Waits after the server has answered, not before: the answer that is let go later shows the
    // state at the time of the request. Waiting first would fetch a fresh one.
    if (options?.method === method && String(url).includes(path)) await held;
    return answer;
  });
  return letGo;
}

/**
 * TanStack Query reacts to a change of focus, so it has to be lost before it can return. Coming
 * back is what makes the screen read again.
 */
async function comeBack() {
  act(() => focusManager.setFocused(false));
  await pass(A_WHILE);
  act(() => focusManager.setFocused(true));
  await pass(A_WHILE);
}

test("what was said on another phone shows after a return, at the next opening and out of Recent", async () => {
  const { otherPhone, unmount, show } = await open("asha@kiru.example");
  const [latest] = await listThreads(otherPhone);
  const say = async (text: string) => {
    // Started, given time, and only then awaited, because the assistant takes a while to reply.
    const saying = sendMessage(otherPhone, latest?.id ?? "", text);
    await pass(A_WHILE);
    await saying;
  };
  await say("Weather in Goa");
  // Nothing has made this phone read again yet.
  expect(screen.queryByText("Weather in Goa")).toBeNull();
  await comeBack();
  // getByText throws when it finds nothing, so the call is the check.
  screen.getByText("Weather in Goa");

  await say("Weather in Pune");
  await press("Recent");
  await pass(A_WHILE);
  // The selected row is the task that is open already; choosing it must read it afresh all the
  // same.
  tap(screen.getAllByRole("button", { selected: true })[0]);
  await pass(A_WHILE);
  screen.getByText("Weather in Pune");

  unmount();
  await say("Weather in Hampi");
  await show();
  screen.getByText("Weather in Hampi");
});

test("what was said stays where the server's reads are behind", async () => {
  const { controls, unmount, show } = await open("asha@kiru.example");
  // Just within the longest lag that the app allows for, so the read at the next opening can still
  // lack the new message.
  controls.behave({ lagMs: LONGEST_LAG_MS - 500 });
  type("Weather in Pune");
  await press("Send");
  await pass(A_WHILE);
  unmount();
  await show();
  screen.getByText("Weather in Pune");
});

test.each(["", "New task"])(
  "an answer that was lost shows once it can be read, and its question leaves the field: %s",
  async (begin) => {
    const { controls } = await open("asha@kiru.example");
    if (begin) await press(begin);
    // Neither the answer arrives nor a look after it.
    controls.answerNext({ path: THREADS, method: "GET", status: 502, times: 4 });
    // The path of the open task is taken from the requests made so far; the list's own path has no
    // "-task-" in it.
    const [{ path = "" } = {}] = controls.requests().filter((asked) => /-task-/.test(asked.path));
    controls.answerNext({ path, method: "GET", status: 502, times: 4 });
    // A new task is posted to the list, a further question to the messages of the open one.
    const asked = begin ? THREADS : `${path}/messages`;
    // The server acts on the question and yet answers 502, so it has what the phone believes to
    // have failed.
    controls.answerNext({ path: asked, method: "POST", status: 502, acts: true });
    type("Weather in Hampi");
    await press("Send");
    await pass(A_WHILE);
    expect(field().props.value).toBe("Weather in Hampi");
    screen.getByRole("alert");

    await comeBack();
    expect(field().props.value).toBe("");
    expect(screen.queryByRole("alert")).toBeNull();
    screen.getByText("Weather in Hampi");
    // The question was sent once: it shows because it was read, not because it was sent again.
    expect(
      controls.requests().filter(({ method, path }) => method + path === `POST${asked}`),
    ).toHaveLength(1);
  },
);

test("a mail that was sent stays so when an older copy of its task comes later", async () => {
  const { controls } = await open();
  await press("New task");
  type("Email ivo@post.example about tea");
  await press("Send");
  await pass(A_WHILE);
  // Taken before holdAnswers puts its own implementation in place, to be restored below.
  const reachServer = jest.mocked(globalThis.fetch).getMockImplementation();
  // The slash at the end limits this to reads of a single task; the list is not held.
  const letGo = holdAnswers("GET", "/threads/");
  await comeBack();
  // Later reads go through again, while the one from the return stays held with its copy from
  // before the mail.
  jest.mocked(globalThis.fetch).mockImplementation(reachServer);
  await press("Send email");
  await pass(A_WHILE);
  screen.getByText("Email sent");
  // Now the older copy arrives, after the mail has been sent.
  letGo();
  await pass(A_WHILE);
  screen.getByText("Email sent");
  expect(controls.outbox()).toHaveLength(1);
});

test("an opening that fails late says nothing over the task that the next one opens", async () => {
  const { controls, otherPhone, show } = startPhone("asha@kiru.example");
  const [latest] = await listThreads(otherPhone);
  const plan = (path: string, answer: object) =>
    controls.answerNext({ path: THREADS + path, method: "GET", ...answer });
  // Fails 5000 ms after the first opening. The second begins at 3000 and its task takes 4000 more,
  // so the failure falls while that one is still opening.
  plan("", { status: 503, body: {}, delayMs: 5000 });
  (await show()).unmount();
  plan(`/${latest?.id}`, { delayMs: 4000 });
  await show();
  await pass(A_WHILE);
  await press("Recent");
  // One selected row means that the second opening did get its task.
  expect(screen.getAllByRole("button", { selected: true })).toHaveLength(1);
  expect(screen.queryByRole("alert")).toBeNull();
  await press("Back");
  expect(screen.queryByRole("alert")).toBeNull();
});

test.each([
  ["the tasks", () => THREADS],
  ["the latest task", (id: string) => `${THREADS}/${id}`],
])("it opens by itself once %s can be read again", async (_, pathOf) => {
  const { controls, show, otherPhone } = startPhone("asha@kiru.example");
  const [latest] = await listThreads(otherPhone);
  // Read before the failures are planned, as this goes to the same server and could use one up.
  const { messages } = await readThread(otherPhone, latest?.id ?? "");
  const path = pathOf(latest?.id ?? "");
  controls.answerNext({ path, method: "GET", status: 503, text: "", times: 3 });
  await show();
  expect(screen.getByRole("alert")).toBeOnTheScreen();
  // Nobody presses anything or comes back: the screen has to try again on its own until the three
  // failures are used up.
  await pass(30_000);
  expect(screen.queryByRole("alert")).toBeNull();
  const said = messages.find(({ role }) => role === "user")?.body ?? "";
  expect(screen.getByText(said)).toBeOnTheScreen();
});
