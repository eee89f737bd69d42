import { focusManager } from "@tanstack/react-query";
import { act, render, screen } from "@testing-library/react-native";
import { moveOn } from "../../platform/moved-on";
import { createSlot } from "../../platform/slot";
import { endSession, keyIsFree } from "../../services/http/ended-sessions";
import { holdCalls, keepServerInTime, startServer } from "../../services/testing";
import { OnScreen } from "../../ui/on-screen";
import { pass, press, pressBack, pressOn } from "../../ui/testing";
import { hideGameTutorial } from "../../ui/tutorials/tutorial-memory";
import { loadBattle, rejectBattle } from "../core/clients/battles-client";
import { BattleZoneFlow } from "./BattleZoneFlow";
import type { CalledFight } from "./use-opened-battle";

const { session, signIn, controls } = startServer();
const BATTLES = "/api/v1/battlezone/battles/";
let requests = createSlot<CalledFight>();
let isFull = false;
const isWatching = () => isFull;
const leadBack = jest.fn();
beforeEach(async () => {
  jest.clearAllMocks();
  requests = createSlot();
  await hideGameTutorial("squat");
});

const flow = (isOnScreen = true, user = session) => (
  <OnScreen value={isOnScreen}>
    <BattleZoneFlow
      session={user}
      requests={requests}
      onFull={(now) => {
        isFull = now;
      }}
    />
  </OnScreen>
);
const asked = (end: string) =>
  controls.requests().filter(({ method, path }) => `${method} ${path}`.endsWith(end)).length;

async function show(isOnScreen?: boolean) {
  const view = render(flow(isOnScreen));
  await pass();
  return view;
}

const fightOfOthers = () => screen.getAllByRole("button", { name: /^Watch (?!.*Asha)/ })[0];

test("a fight is entered once, and left for the list", async () => {
  await show();
  const card = fightOfOthers()?.props.accessibilityLabel ?? fightOfOthers()?.props["aria-label"];
  await press(card);
  await pass(500);
  expect(isWatching()).toBe(true);
  expect(asked("join/")).toBe(1);
  await pressBack();
  await pass(500);
  expect(asked("leave/")).toBe(1);
  expect(isWatching()).toBe(false);
  fightOfOthers();
});

test("no day is said to be without a fight while the fights can't be read", async () => {
  await show();
  const words = /^Nothing on /;
  await pressOn(screen.getAllByRole("radio").at(-1));
  expect(screen.getByText(words)).toBeOnTheScreen();
  controls.behave({ refuses: [{ path: BATTLES, method: "GET", status: 503 }] });
  await pass(15_000);
  expect(screen.queryByText(words)).toBeNull();
  expect(screen.getByRole("alert")).toHaveTextContent("Not today.");
  await press("Live", "radio");
  fightOfOthers();
  expect(screen.queryByRole("alert")).toBeNull();
  controls.behave({});
});

test("who signs out is out of their fights before their key is, however late the server answers", async () => {
  const user = signIn("asha@kiru.example");
  const fightId = controls.arrangeBattle("asha@kiru.example", { startsIn: 300 });
  requests.put({ fightId, leadBack });
  const { unmount } = render(flow(true, user));
  await pass(500);
  const since = asked(`${fightId}/leave/`);
  const letGo = holdCalls("POST", `${fightId}/leave/`);
  endSession(user);
  unmount();
  const onFree = jest.fn();
  void keyIsFree(user).then(onFree);
  await pass(5000);
  expect(onFree).not.toHaveBeenCalled();
  letGo();
  await pass(500);
  expect(onFree).toHaveBeenCalled();
  expect(asked(`${fightId}/leave/`)).toBe(since + 1);
});

test("who leaves a fight while the server is busy isn't left in there, and is in once they are back", async () => {
  await show();
  const fightId = controls.arrangeBattle("diya@kiru.example", { startsIn: 300 });
  const isInside = async () => (await loadBattle(session, fightId)).you_are_inside;
  const path = `${BATTLES}${fightId}/leave/`;
  const openAndLeave = async () => {
    act(() => requests.put({ fightId, leadBack }));
    await pass(500);
    expect(await isInside()).toBe(true);
    controls.answerNext({ path, status: 503 });
    await pressBack();
  };
  await openAndLeave();
  await pass(5000);
  expect(await isInside()).toBe(false);

  await openAndLeave();
  act(() => requests.put({ fightId, leadBack }));
  await pass(60_000);
  expect(await isInside()).toBe(true);
});

test("who has gone on to something else before they are in isn't there unseen", async () => {
  await show();
  const since = asked("leave/");
  const letGo = holdCalls("POST", "join/");
  await pressOn(fightOfOthers());
  moveOn();
  letGo();
  await pass(500);
  expect(isWatching()).toBe(false);
  expect(asked("leave/")).toBe(since + 1);
});

test("a fight that can't be opened says so on the list, and the others stay open", async () => {
  requests.put({ fightId: "gone", leadBack });
  await show();
  await pass(500);
  expect(screen.getByRole("alert")).toBeOnTheScreen();
  expect(fightOfOthers()).toBeEnabled();
});

test("a fight that is asked for while the server is busy opens later", async () => {
  const fightId = controls.arrangeBattle("asha@kiru.example", { startsIn: 300 });
  const path = `/api/v1/battlezone/battles/${fightId}/`;
  for (const call of [path, `${path}join/`]) {
    controls.answerNext({ path: call, status: 429, body: { detail: "Slow down." }, times: 2 });
  }
  requests.put({ fightId, leadBack });
  await show();
  await pass(500);
  expect(screen.getByRole("alert")).toHaveTextContent("Slow down.");
  await pass(10_000);
  expect(isWatching()).toBe(true);
});

test("a fight that the other fighter calls off says so, wherever it was opened", async () => {
  const fightId = controls.arrangeBattle("asha@kiru.example", { startsIn: 300, against: "zoya" });
  requests.put({ fightId, leadBack });
  await show();
  await pass(500);
  expect(isWatching()).toBe(true);
  await rejectBattle(signIn("zoya@kiru.example"), fightId);
  await pass(5000);
  expect(screen.getByRole("alert")).toHaveTextContent("This fight was called off.");
  expect(leadBack).not.toHaveBeenCalled();
});

test("a fight that the server shows to others alone closes, and says why", async () => {
  const fightId = controls.arrangeBattle("asha@kiru.example", { startsIn: 300, against: "zoya" });
  requests.put({ fightId, leadBack });
  await show();
  await pass(500);
  const path = `/api/v1/battlezone/battles/${fightId}/`;
  controls.answerNext({ path, status: 403, body: { detail: "You were put out of this fight." } });
  await pass(5000);
  expect(screen.getByRole("alert")).toHaveTextContent("You were put out of this fight.");
});

test("without a network a fight that was asked for and the list say so once", async () => {
  await show();
  const network = jest.mocked(globalThis.fetch);
  const online = network.getMockImplementation();
  network.mockRejectedValue(new TypeError("Network request failed"));
  act(() => requests.put({ fightId: "7", leadBack }));
  await pass(20_000);
  const told = screen.getAllByRole("alert");
  network.mockImplementation(online);
  expect(told).toHaveLength(1);
});

test("a fight that was asked for without a network opens once there is one", async () => {
  await show();
  const [battle] = (await (await fetchBattles()).json()).battles;
  const path = `${BATTLES}${battle.id}/`;
  controls.answerNext({ path: `${path}join/`, status: 503, text: "", times: 2 });
  controls.answerNext({ path, text: "<html>Welcome to our Wi-Fi</html>", times: 2 });
  act(() => requests.put({ fightId: battle.id, leadBack }));
  await pass(5000);
  expect(screen.getByRole("alert")).toBeOnTheScreen();
  await pass(4000);
  expect(isWatching()).toBe(true);
});

test("a link to an id that nobody has asks the server for nothing", async () => {
  const before = asked("join/");
  requests.put({ fightId: "..", leadBack });
  await show();
  expect(screen.getByRole("alert")).toHaveTextContent("Could not open that battle");
  expect(asked("join/")).toBe(before);
});

test("a fight that the user couldn't enter isn't shown from outside", async () => {
  await show();
  const [battle] = (await (await fetchBattles()).json()).battles;
  controls.answerNext({ path: `${BATTLES}${battle.id}/join/`, status: 502, text: "" });
  await press(`Watch ${battle.challenger_name} and ${battle.opponent_name}`);
  await pass(500);
  expect(screen.getByRole("alert")).toBeOnTheScreen();
  expect(fightOfOthers()).toBeEnabled();
});

test("fights that didn't load have the page to themselves, until they come by themselves", async () => {
  controls.answerNext({
    path: BATTLES,
    status: 503,
    body: { detail: "The arena rests." },
    times: 2,
  });
  render(flow(true, { ...session, deviceKey: controls.signIn("leo@kiru.example") }));
  await pass();
  for (const wait of [1000, 4000]) {
    expect(screen.getByText("Fights did not load")).toBeOnTheScreen();
    expect(screen.getByText("The arena rests.")).toBeOnTheScreen();
    expect(screen.queryByRole("radio")).toBeNull();
    await pass(wait);
  }
  await pass(2000);
  expect(screen.getByRole("radio", { name: "Live", checked: true })).toBeOnTheScreen();
  fightOfOthers();
});

test("the list is asked for once when it shows, and again when the app returns", async () => {
  const before = asked(`GET ${BATTLES}`);
  await show();
  expect(asked(`GET ${BATTLES}`)).toBe(before + 1);
  act(() => focusManager.setFocused(false));
  await pass(60_000);
  expect(asked(`GET ${BATTLES}`)).toBe(before + 1);
  act(() => focusManager.setFocused(true));
  await pass();
  expect(asked(`GET ${BATTLES}`)).toBe(before + 2);
});

test("no clock ticks behind Home, and none is late when the list is back", async () => {
  const view = await show();
  const clocks = () => screen.getAllByText(/:\d\d/).map(({ props }) => props.children);
  const before = clocks();
  view.rerender(flow(false));
  await pass(500);
  expect(jest.getTimerCount()).toBe(0);
  await pass(5000);
  view.rerender(flow());
  expect(clocks()).not.toEqual(before);
  await pass();
});

test("a request is followed once it shows, and never again", async () => {
  const [battle] = (await (await fetchBattles()).json()).battles;
  requests.put({ fightId: battle.id, leadBack });
  const before = asked("join/");
  const view = await show(false);
  expect(asked("join/")).toBe(before);
  view.rerender(flow());
  await pass(500);
  expect(isWatching()).toBe(true);
  await pressBack();
  await pass(500);
  view.rerender(flow(false));
  view.rerender(flow());
  await pass(500);
  expect(isWatching()).toBe(false);
  expect(fightOfOthers()).toBeEnabled();
});

const fetchBattles = () =>
  fetch(session.apiBaseUrl + BATTLES, {
    headers: { Authorization: `Bearer ${session.deviceKey}` },
  });

test("a fight is entered once, also where reads are some seconds behind", async () => {
  keepServerInTime(controls);
  controls.behave({ lagMs: 3500 });
  const since = asked("join/");
  const fightId = controls.arrangeBattle("asha@kiru.example", { startsIn: 30 });
  requests.put({ fightId, leadBack });
  await show();
  for (let second = 0; second < 12; second += 1) await pass(1000);
  expect(isWatching()).toBe(true);
  expect(asked("join/")).toBe(since + 1);
  controls.behave({});
});
