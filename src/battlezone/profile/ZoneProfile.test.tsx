import { act, fireEvent, render, screen } from "@testing-library/react-native";
import { createSlot } from "../../platform/slot";
import { LONGEST_LAG_MS } from "../../services/http/just-told";
import { holdCalls, startServer } from "../../services/testing";
import { OnScreen } from "../../ui/on-screen";
import { button, pass, press, pressBack, tap } from "../../ui/testing";
import { ZoneProfile } from "./ZoneProfile";

const { session, controls } = startServer();
let requests = createSlot<"profile">();
const onFull = jest.fn();
const isFull = () => onFull.mock.lastCall?.[0];
const onBooked = jest.fn();
const onTryAgain = jest.fn();
beforeEach(() => {
  jest.clearAllMocks();
  controls.reset();
  Object.assign(session, { deviceKey: controls.signIn("asha@kiru.example") });
  requests = createSlot();
});

const profile = (isShown = true) => (
  <OnScreen value={isShown}>
    <ZoneProfile {...{ session, requests, onFull, onBooked, onTryAgain }} />
  </OnScreen>
);

async function show() {
  const view = render(profile());
  await pass();
  return view;
}

const BOOKINGS = "/api/v1/battlezone/bookings/";

test("what came in elsewhere shows while the profile does, and when it shows again", async () => {
  const view = await show();
  expect(screen.getByText("Samuel Osei sent other times")).toBeOnTheScreen();
  view.rerender(profile(false));
  controls.answerNext({ path: BOOKINGS, body: { requests: [], blocks: [] } });
  view.rerender(profile());
  await pass();
  expect(screen.queryByText("Samuel Osei sent other times")).toBeNull();

  await press("Practice zone");
  await pass(500);
  await pressBack();
  await pass(500);
  expect(screen.getByText("Samuel Osei sent other times")).toBeOnTheScreen();

  controls.answerNext({ path: BOOKINGS, body: { requests: [], blocks: [] } });
  await pass(15_000);
  expect(screen.queryByText("Samuel Osei sent other times")).toBeNull();
});

test("nobody's fights are counted as none before they are known", async () => {
  const answer = holdCalls("GET", BOOKINGS);
  await show();
  expect(
    screen.getByLabelText("Total fights unknown. Pending requests unknown. Wins unknown."),
  ).toBeOnTheScreen();
  answer();
  await pass();
  expect(screen.getByLabelText(/^Total fights \d+\. Pending requests \d+\./)).toBeOnTheScreen();
});

test("nobody is said to have no fight notices while these can't be read", async () => {
  controls.answerNext({ path: BOOKINGS, body: { requests: [], blocks: [] } });
  await show();
  expect(screen.getByText("No fight notices")).toBeOnTheScreen();
  controls.behave({ refuses: [{ path: BOOKINGS, method: "GET", status: 503 }] });
  await pass(15_000);
  expect(screen.queryByText("No fight notices")).toBeNull();
  expect(screen.getByText("Could not load fight notices")).toBeOnTheScreen();
});

test("fights that can't be read are no news to who has notices, even where there was no fight", async () => {
  const path = "/api/v1/battlezone/battles/";
  controls.answerNext({ path, body: { battles: [] } });
  await show();
  controls.behave({ refuses: [{ path, method: "GET", status: 503 }] });
  await pass(15_000);
  expect(screen.getByText("Samuel Osei sent other times")).toBeOnTheScreen();
  expect(screen.queryByText("Could not load fight notices")).toBeNull();
});

test("an accepted challenge is a booked fight", async () => {
  await show();
  await press(/^Accept Priya Nair at/);
  await pass();
  expect(onBooked).toHaveBeenCalledTimes(1);
  expect(
    screen.getByRole("button", { name: "Reject the fight with Priya Nair" }),
  ).toBeOnTheScreen();
});

test("an answered challenge asks for no other answer while reads are behind", async () => {
  await show();
  await pass(LONGEST_LAG_MS);
  controls.behave({ lagMs: 3000 });
  await press(/^Accept Priya Nair at/);
  for (let second = 0; second < 7; second += 1) {
    expect(screen.queryByRole("button", { name: /^(Accept|Reject) Priya Nair/ })).toBeNull();
    await pass(1000);
  }
  expect(button("Reject the fight with Priya Nair")).toBeOnTheScreen();
});

test("a fight that is over is booked no more, also on a page that stays open", async () => {
  await show();
  await press(/^Accept Imran Siddiqui/);
  await pass();
  expect(button("Reject the fight with Imran Siddiqui")).toBeOnTheScreen();
  controls.setTime(Date.now() + 3_600_000);
  await pass(15_000);
  expect(screen.queryByRole("button", { name: "Reject the fight with Imran Siddiqui" })).toBeNull();
});

test("a fight whose answer was lost is booked all the same, also when that is looked up in vain at first", async () => {
  await show();
  const lost = { status: 504, text: "" };
  controls.answerNext({ path: `${BOOKINGS}priya-to-asha/accept/`, ...lost, acts: true });
  await press(/^Accept Priya Nair at/);
  await pass();
  expect(onBooked).toHaveBeenCalledTimes(1);
  expect(button("Reject the fight with Priya Nair")).toBeOnTheScreen();

  controls.answerNext({ path: `${BOOKINGS}imran-to-asha/accept/`, ...lost, acts: true });
  controls.answerNext({ path: BOOKINGS, ...lost });
  await press(/^Accept Imran Siddiqui/);
  await pass();
  expect(button("Reject the fight with Imran Siddiqui")).toBeOnTheScreen();
});

test("a refused answer says why until the user leaves, and the challenge stays", async () => {
  const view = await show();
  const path = `${BOOKINGS}imran-to-asha/accept/`;
  controls.answerNext({ path, status: 400, body: { detail: "That time has passed." } });
  await press(/^Accept Imran Siddiqui/);
  await pass();
  expect(screen.getByText("That time has passed.")).toBeOnTheScreen();
  expect(onBooked).not.toHaveBeenCalled();
  view.rerender(profile(false));
  view.rerender(profile());
  await pass();
  expect(screen.queryByText("That time has passed.")).toBeNull();
  expect(screen.getByText("Imran Siddiqui asked")).toBeOnTheScreen();
});

test("a challenge is turned down from its sheet, which lies over the profile alone", async () => {
  const view = await show();
  await press("Reject Imran Siddiqui");
  await pass(500);
  view.rerender(profile(false));
  expect(screen.queryByText("Decline fight request")).toBeNull();
  view.rerender(profile());
  await pass(500);
  await press("Decline Imran Siddiqui");
  await pass();
  expect(screen.queryByText("Imran Siddiqui asked")).toBeNull();
  expect(
    screen.getByLabelText(/You said no fight to Imran Siddiqui\. Nothing was booked\./),
  ).toBeOnTheScreen();
});

test("back closes the page over the profile, and a request for the profile does too", async () => {
  await show();
  await press("Practice zone");
  expect(isFull()).toBe(true);
  await pass(500);
  await pressBack();
  expect(isFull()).toBe(false);
  await pass(500);
  await press("Practice zone");
  act(() => requests.put("profile"));
  await pass(500);
  expect(isFull()).toBe(false);
});

test("who has gone on before a fight is booked isn't called away", async () => {
  const view = await show();
  const letGo = holdCalls("POST", "/pick/");
  tap(screen.getAllByRole("button", { name: /^Book / })[0]);
  view.rerender(profile(false));
  letGo();
  await pass();
  view.rerender(profile());
  await pass();
  expect(button("Reject the fight with Samuel Osei")).toBeOnTheScreen();
  expect(onBooked).not.toHaveBeenCalled();
});

test("other times that are taken while another screen shows leave no form to send them again", async () => {
  const view = await show();
  await press("Reject Priya Nair");
  await pass(500);
  await press("Send other times to Priya Nair");
  await pass(500);
  fireEvent.changeText(screen.getByLabelText("Start 1"), "Tomorrow, 8:00 PM");
  const letGo = holdCalls("POST", "/counter/");
  await press("send times");
  view.rerender(profile(false));
  letGo();
  await pass(500);
  expect(isFull()).toBe(false);
});
