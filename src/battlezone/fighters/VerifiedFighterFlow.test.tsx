import { act, fireEvent, render, screen, userEvent } from "@testing-library/react-native";
import { createSlot } from "../../platform/slot";
import { forgetDrafts } from "../../services/drafts";
import { forgetAnswers, reloadLists } from "../../services/server-data/changes";
import { holdCalls, startServer } from "../../services/testing";
import { OnScreen } from "../../ui/on-screen";
import { button, pass, press, pressBack } from "../../ui/testing";
import { loadOwnRequest } from "../core/clients/fighters-client";
import {
  type CalledFighter,
  type RefusedChallenge,
  VerifiedFighterFlow,
  type VerifiedFighterFlowProps,
} from "./VerifiedFighterFlow";

const server = startServer("leo@kiru.example");
const { controls } = server;
const asha = server.signIn("asha@kiru.example");
const FIGHTERS = "/api/v1/battlezone/fighters/";
const REQUESTS = `${FIGHTERS}requests/`;
let requests = createSlot<CalledFighter>();
const onFull = jest.fn();
const isFull = () => onFull.mock.lastCall?.[0];
const onChallenge = jest.fn();
const leadBack = jest.fn();
let leo = server.session;

beforeEach(() => {
  requests = createSlot();
  controls.reset();
  leo = server.signIn("leo@kiru.example");
  asha.deviceKey = controls.signIn("asha@kiru.example");
  jest.clearAllMocks();
  forgetAnswers();
  forgetDrafts();
});

const refusals = createSlot<RefusedChallenge>();
const flow = (props: Partial<VerifiedFighterFlowProps>, isOnScreen = true) => (
  <OnScreen value={isOnScreen}>
    <VerifiedFighterFlow session={leo} {...{ requests, refusals, onFull, onChallenge, ...props }} />
  </OnScreen>
);

async function show(props: Partial<VerifiedFighterFlowProps> = {}) {
  const view = render(flow(props));
  await pass();
  // What has just come takes no touches for a moment.
  await pass(500);
  return view;
}

const sent = (method: string, path: string) =>
  controls.requests().filter((call) => call.method === method && call.path === path);

const type = (name: string, text: string) =>
  fireEvent.changeText(screen.getByLabelText(name), text);

async function fillForm() {
  await press("Become a fighter");
  type("Name", " Leo Park ");
  type("Email", "leo");
  type("What you do", "Barista");
  expect(button("Apply")).toBeDisabled();
  type("About you", "  ");
  expect(button("Apply")).toBeDisabled();
  type("About you", "One more.");
}

test("who applies is a fighter at once, and what they wrote outlives a failure", async () => {
  await show();
  await fillForm();
  controls.answerNext({ path: REQUESTS, method: "POST", text: "<html>Sign in</html>" });
  await press("Apply");
  expect(screen.getByRole("alert")).toHaveTextContent("Could not send the request");
  expect(isFull()).toBe(true);
  await press("Back");
  await press("Become a fighter");
  await press("Apply");
  await pass();
  expect(sent("POST", REQUESTS).at(-1)?.body).toEqual({
    name: "Leo Park",
    email: "leo",
    occupation: "Barista",
    description: "One more.",
  });
  screen.getByText("Long press to challenge");
  expect(isFull()).toBe(false);
});

/** The server has the request, and no answer has told so. */
async function applyUnheard() {
  await show();
  await fillForm();
  const lost = { status: 504, text: "" };
  controls.answerNext({ ...lost, path: REQUESTS, method: "POST", acts: true });
  controls.answerNext({ ...lost, path: `${REQUESTS}mine/`, times: 2 });
  await press("Apply");
  screen.getByRole("alert");
}

test("a request that is corrected after a lost answer reaches the server as it reads now", async () => {
  await applyUnheard();
  type("Email", "leo@kiru.example");
  await press("Apply");
  await pass();
  expect(isFull()).toBe(false);
  expect(await loadOwnRequest(leo)).toMatchObject({ email: "leo@kiru.example" });
});

test("who became a fighter without hearing of it is one on the list", async () => {
  await applyUnheard();
  await press("Back");
  await pass(5000);
  expect(screen.queryByRole("button", { name: "Become a fighter" })).toBeNull();
});

test("a request that is answered while another screen shows closes its form", async () => {
  const view = await show();
  await fillForm();
  const letGo = holdCalls("POST", REQUESTS);
  await press("Apply");
  view.rerender(flow({}, false));
  letGo();
  await pass();
  view.rerender(flow({}));
  await pass();
  expect(isFull()).toBe(false);
  screen.getByText("Long press to challenge");
});

test("an answer to the form leaves alone who has gone on to something else", async () => {
  await show();
  await fillForm();
  const letGo = holdCalls("POST", REQUESTS);
  await press("Apply");
  await pressBack();
  await press(/^Open Amara/);
  letGo();
  await pass();
  expect(button("Challenge Amara Eze now")).toBeEnabled();
});

test("what becomes of one fighter's follow and community shows on no other's page", async () => {
  await show();
  await press(/^Open Amara/);
  const refusal = { method: "POST", status: 503, text: "", delayMs: 2000 };
  controls.answerNext({ ...refusal, path: `${FIGHTERS}amara/community/join/` });
  await press("Join Amara Eze's community");
  expect(button("Join Amara Eze's community")).toBeBusy();
  await pressBack();
  await press(/^Open Bilal/);
  expect(button("Join Bilal Khan's community")).not.toBeBusy();
  expect(button("Join Bilal Khan's community")).toBeDisabled();
  await pass(2000);
  expect(button("Join Bilal Khan's community")).toBeEnabled();
  expect(screen.queryByRole("alert")).toBeNull();
  await pressBack();
  expect(screen.getByRole("alert")).toHaveTextContent("Could not join the community");
});

test("a community that was opened without a network shows once there is one", async () => {
  await show();
  await press(/^Open Amara/);
  await press("Join Amara Eze's community");
  await pass(500);
  await pressBack();
  await pass(500);
  controls.answerNext({ path: `${FIGHTERS}amara/community/`, status: 503, text: "", times: 2 });
  await press("Open Amara Eze's community");
  await pass(500);
  expect(screen.getByRole("alert")).toBeOnTheScreen();
  await pass(4000);
  expect(screen.getByText("Nothing posted")).toBeOnTheScreen();
  expect(screen.queryByRole("alert")).toBeNull();
});

test("what has failed in a community is over once it was left", async () => {
  await show();
  await press(/^Open Amara/);
  await press("Join Amara Eze's community");
  await pass(500);
  controls.answerNext({ path: `${FIGHTERS}amara/follow/`, method: "POST", status: 503, text: "" });
  await press("Follow Amara Eze");
  expect(screen.getByRole("alert")).toHaveTextContent("Could not update the follow");
  await pressBack();
  await pass(500);
  button("Follow Amara Eze");
  expect(screen.queryByRole("alert")).toBeNull();
});

test.each([
  ["back to the list", "Search fighters", () => {}],
  ["on to another fighter", "Join Bilal Khan's community", () => press(/^Open Bilal/)],
])("a community that opens late leaves alone who has gone %s", async (_, inSight, goOn) => {
  await show();
  await press(/^Open Amara/);
  const letGo = holdCalls("POST", "/community/join/");
  await press("Join Amara Eze's community");
  await pressBack();
  await goOn();
  letGo();
  await pass();
  button(inSight);
  await pressBack();
  await press(/^Open Amara/);
  button("Open Amara Eze's community");
});

test.each([
  ["its answer is lost", 0],
  ["for a while nobody can tell", 1],
])("a community that the user has left is left on screen, also when %s", async (_, lostLooks) => {
  await show();
  act(() => requests.put({ userId: "arjun", leadBack }));
  await press("Join Arjun Rao's community");
  await press("Community details");
  const community = `${FIGHTERS}arjun/community/`;
  const lost = { status: 504, text: "" };
  controls.answerNext({ ...lost, path: `${community}leave/`, acts: true });
  if (lostLooks > 0) controls.answerNext({ ...lost, path: community, times: lostLooks });
  await press("Leave community");
  await pass(500);
  expect(screen.queryByRole("button", { name: "Leave community" })).toBeNull();
  expect(screen.queryByRole("alert")).toBeNull();
  await pressBack();
  await press("Join Arjun Rao's community");
  await pass();
  screen.getByText(/^Day 72/);
});

test.each([
  ["", 0],
  [", also when for a while nobody can tell", 1],
])("a follow without an answer shows as the server has it%s", async (_, lostLooks) => {
  await show();
  const lost = { status: 504, text: "" };
  controls.answerNext({ ...lost, path: `${FIGHTERS}amara/follow/`, acts: true });
  if (lostLooks > 0) controls.answerNext({ ...lost, path: FIGHTERS, times: lostLooks });
  await press("Follow Amara Eze");
  await pass(500);
  button("Unfollow Amara Eze");
  expect(screen.queryByRole("alert")).toBeNull();
});

test("a fighter who was asked for opens once the form is left, and back leads out", async () => {
  await show();
  await press("Become a fighter");
  act(() => requests.put({ userId: "arjun", leadBack }));
  screen.getByText("Get verified");
  await press("Back");
  await press("Join Arjun Rao's community");
  await pressBack();
  expect(leadBack).not.toHaveBeenCalled();
  button("Open Arjun Rao's community");
  await pressBack();
  expect(leadBack).toHaveBeenCalledTimes(1);
  button("Search fighters");

  act(() => requests.put({ userId: "arjun", leadBack }));
  await press("Back");
  expect(leadBack).toHaveBeenCalledTimes(2);
});

test("a follow shows when the server has taken it, one at a time", async () => {
  await show();
  const letGo = holdCalls("POST", "/follow/");
  await press("Follow Amara Eze");
  expect(button("Follow Amara Eze")).toBeBusy();
  expect(button("Follow Bilal Khan")).toBeDisabled();
  letGo();
  await pass();
  expect(button("Unfollow Amara Eze")).toBeEnabled();
  expect(button("Follow Bilal Khan")).toBeEnabled();
});

test("fighters are found by name or place, and challenged by a long press", async () => {
  await show({ session: asha });
  expect(screen.queryByRole("button", { name: /^Follow/ })).toBeNull();
  await press("Search fighters");
  type("Search fighters", "  PHYSIO ");
  await pass(300);
  expect(screen.getAllByRole("button", { name: /^Open / })).toHaveLength(1);
  await userEvent.longPress(button(/^Open Arjun/), { duration: 500 });
  expect(onChallenge).toHaveBeenCalledWith(expect.objectContaining({ user_id: "arjun" }));
  expect(isFull()).toBe(false);
  type("Search fighters", "nobody at all");
  await pass(300);
  screen.getByText("No fighter matches. Try another name.");
});

test("who sees no fighter hears that they can't be read, and nothing else that fails", async () => {
  const own = { path: `${REQUESTS}mine/`, method: "GET", status: 503 };
  controls.answerNext({ path: FIGHTERS, body: [{ user_id: "asha", is_you: true }] });
  await show({ session: asha });
  const words = "No fighters yet";
  const readAnew = async () => {
    act(() => {
      reloadLists([asha.deviceKey, "own fighter request"]);
      reloadLists([asha.deviceKey, "fighters"]);
    });
    await pass(1000);
  };
  controls.behave({ refuses: [own] });
  controls.answerNext({ path: FIGHTERS, body: [{ user_id: "asha", is_you: true }] });
  await readAnew();
  expect(screen.getByText(words)).toBeOnTheScreen();
  expect(screen.queryByRole("alert")).toBeNull();
  controls.behave({ refuses: [own, { path: FIGHTERS, method: "GET", status: 503 }] });
  await readAnew();
  expect(screen.queryByText(words)).toBeNull();
  expect(screen.getByRole("alert")).toHaveTextContent("Not today.");
  controls.behave({});
});

test("lists that don't come can be asked for again", async () => {
  controls.answerNext({ path: FIGHTERS, status: 200, body: null });
  await show();
  screen.getByText("Fighters did not load");
  screen.getByText("Could not load fighters");
  await press("Try again");
  button("Follow Amara Eze");
});

// The server takes the staff's key here alone, and refuses it everywhere else.
test("the staff verify a lift with a key of their own", async () => {
  await show({ session: asha, staffKey: controls.staffKey() });
  await press("Verify squats for Zoya Khan");
  await pass();
  expect(screen.queryByRole("button", { name: "Verify squats for Zoya Khan" })).toBeNull();
  button("Verify jumping jacks for Zoya Khan");
});
