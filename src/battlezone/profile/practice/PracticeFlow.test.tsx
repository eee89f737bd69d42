/*
 * Plays whole practice visits through PracticeFlow against a fake server and a fake phone, and
 * checks what is shown, what is spoken and what the server was sent. Time moves by pass, so a test
 * decides how many seconds lie between a step and its check. A typical test signs in and renders
 * with open, feeds camera events with play, then reads the screen, the phone's calls or the
 * server's requests. The tests share the phone, the server, the camera's permission and the store
 * that says whether the app is in front, which is why beforeEach puts several of them back.
 */
import { act, render, screen } from "@testing-library/react-native";
import { AccessibilityInfo, PermissionsAndroid } from "react-native";
import type { Store } from "../../../platform/store";
import { fakeBattleZone } from "../../../platform/testing";
import { holdCalls, keepServerInTime, startServer } from "../../../services/testing";
import { button, pass, press, pressBack } from "../../../ui/testing";
import { hideGameTutorial } from "../../../ui/tutorials/tutorial-memory";
import type { DetectMode } from "../../detect/detection";
import { seededNoise } from "../../detect/testing/noise";
import { type PlayerName, playerEvent } from "../../detect/testing/scripted-player";
import { PracticeFlow } from "./PracticeFlow";
import { addPracticeRep, leavePractice, loadPracticeDesk, startPractice } from "./practice-client";
import type { PracticeKind } from "./practice-kinds";

// The room's own tests join it.
jest.mock("../../../platform/live-video/live-room", () => ({
  // A promise that never settles: no live room comes up in these tests, and none fails either.
  createLiveRoom: () => new Promise(() => {}),
}));

// Jest lifts this call above the imports, so the factory has to fetch the real store by itself.
// One store stands behind all three exports, and setting it moves the whole app to the back or the
// front.
jest.mock("../../../platform/app-life/app-state", () => {
  const inFront = jest.requireActual("../../../platform/store").createStore(true);
  return {
    inFront,
    isAppActive: inFront.get,
    // The listener is handed the value as it stands at the moment of the change, read from the
    // store again.
    onAppActive: (hear: (isActive: boolean) => void) =>
      inFront.subscribe(() => hear(inFront.get())),
    onAppFocus: inFront.subscribe,
  };
});
/**
 * The very store that the mocked module gives to the app, so a test can set it.
 */
const { inFront } = jest.requireMock<{ inFront: Store<boolean> }>(
  "../../../platform/app-life/app-state",
);

const { signIn, controls } = startServer();
/** How far the phone's clock is ahead of the server's. */
let aheadMs = 0;
// Each time the server's clock is set, aheadMs is taken off the phone's time. It is read anew at
// each call, so a test may change it midway: with 180000 the server stands three minutes behind
// the phone.
keepServerInTime({ ...controls, setTime: (now) => controls.setTime(now - aheadMs) });
const phone = fakeBattleZone();
const camera = jest.spyOn(PermissionsAndroid, "check");
const onClose = jest.fn();
const PRACTICE = "/api/v1/battlezone/fighters/practice/";

beforeEach(async () => {
  onClose.mockClear();
  aheadMs = 0;
  camera.mockResolvedValue(true);
  // Reading the calls also empties them, so a test starts without what the one before has left.
  phone.calls();
  controls.reset();
  // These two games start without their guide; the test about guides therefore uses jumping jacks.
  for (const game of ["squat", "blink"]) await hideGameTutorial(game);
});

/** Zoya has practised no lift yet. */
async function open(kind?: PracticeKind) {
  // The same account at each call, so a second open in one test meets what the first has left on
  // the server.
  const session = signIn("zoya@kiru.example");
  render(<PracticeFlow session={session} kind={kind} onClose={onClose} />);
  // Time for the first answers to arrive and, with a kind, for the run to begin.
  await pass(500);
  return session;
}

/**
 * Seeded, so the scripted players waver in a repeatable way.
 */
const noise = seededNoise(1);

/** Somebody is before the phone's camera for so long. */
async function play(name: PlayerName, mode: DetectMode, seconds: number) {
  // Fifteen pictures a second: 14 seconds make 210 frames.
  for (let frame = 0; frame < seconds * 15; frame++) {
    // The event's own time counts from 0 at each call of play: frame 15 says 1000 ms. The fake
    // clock is moved by the same step after each frame, so both advance together.
    act(() => void phone.detect(playerEvent(name, mode, (frame * 1000) / 15, noise)));
    await pass(1000 / 15);
  }
}

/**
 * Takes the phone's calls with it: "say 5" becomes "5", the other calls are dropped, and a second
 * call tells just what came since.
 */
const spoken = () =>
  phone.calls().flatMap((call) => (call.startsWith("say ") ? [call.slice("say ".length)] : []));
/**
 * One entry for each request to such a path, in order. A request that gets no answer has its entry
 * too, so the length tells how often something was sent.
 */
const answered = (end: string) =>
  controls.requests().flatMap(({ path, status }) => (path.endsWith(end) ? [status] : []));
/**
 * Asks the server and not the screen; "" means that it knows of no open run.
 */
const openRun = async (session: Parameters<typeof loadPracticeDesk>[0]) =>
  (await loadPracticeDesk(session)).open?.id ?? "";

test("each rep is counted at once and reaches the server, also after a failure", async () => {
  const session = await open("squat");
  const path = `${PRACTICE}${await openRun(session)}/squat/`;
  // The first rep is refused without being counted. The count on the phone must not wait for that
  // answer, and the rep has to be sent again.
  controls.answerNext({ path, status: 503, body: { detail: "The counter rests." }, delayMs: 1 });
  await play("Squats", "lift", 14);
  expect(spoken()).toEqual(["Ready.", "1", "2", "3", "4", "5"]);
  expect(screen.getByLabelText("5 squats. Best 5.")).toBeOnTheScreen();
  await pass(1000);
  // Five reps, six requests: the refused one and then five that were counted.
  expect(answered("squat/")).toEqual([503, 200, 200, 200, 200, 200]);

  await pressBack();
  await pass(500);
  expect(answered("leave/")).toEqual([200]);
  expect(onClose).toHaveBeenCalledTimes(1);
});

// Two requests fail, so one retry isn't enough. The wish for squats has to outlive the error page
// until the desk can be read.
test("a game that was asked for without a network begins once there is one", async () => {
  controls.answerNext({ path: PRACTICE, status: 503, text: "", times: 2 });
  const session = await open("squat");
  expect(screen.getByText("Practice did not load")).toBeOnTheScreen();
  await pass(7000);
  expect(screen.queryByText("Practice did not load")).toBeNull();
  expect(await openRun(session)).not.toBe("");
});

test("no run begins behind the guide to its game, which each of them has", async () => {
  const session = await open();
  await press("Jumping jacks");
  await press("Enter practice for Jumping jacks");
  // Ten seconds behind the open guide must not start a run, or its time would go by while somebody
  // still reads.
  await pass(10_000);
  expect(await openRun(session)).toBe("");
  // The focus comes back to it from the guide.
  expect(button("Enter practice for Jumping jacks")).toBeEnabled();
  // Refuses just the start, so the guide is done with but no run exists. The next press then
  // begins without the guide.
  controls.answerNext({ path: PRACTICE, method: "POST", status: 400 });
  await press("Continue");
  await pass(500);
  expect(screen.getByText("Could not start practice")).toBeOnTheScreen();
  await press("Enter practice for Jumping jacks");
  await pass(500);
  expect(screen.getByText(/^Practice 0:0[01]$/)).toBeOnTheScreen();
  await pressBack();
  await pass(500);
  // The picker was gone while the run was played, so its choice is back at squats and has to be
  // made again. The guide comes again too.
  await press("Jumping jacks");
  await press("Enter practice for Jumping jacks");
  // Drops what the first run has said, so the single "Ready." below belongs to the second one.
  phone.calls();
  await press("Continue");
  await pass(500);
  expect(await openRun(session)).not.toBe("");
  expect(screen.getByText(/^Practice 0:0[01]$/)).toBeOnTheScreen();
  expect(spoken()).toEqual(["Ready."]);
});

test("no run begins for who has left while the camera was asked for", async () => {
  const session = await open();
  // The first try gets as far as the server and is refused; the second is the one that is left
  // halfway.
  controls.answerNext({ path: PRACTICE, method: "POST", status: 400 });
  await press("Enter practice for Squats");
  await pass(500);
  // Replaced as soon as the promise below is made, since its function runs at once. The test can
  // then answer the question about the camera when it likes.
  let allow = (_isAllowed: boolean) => {};
  const answer = new Promise<boolean>((tell) => {
    allow = tell;
  });
  camera.mockReturnValue(answer);
  await press("Enter practice for Squats");
  // The order matters: the screen goes first, and the permission comes after it. A yes that
  // arrives late must not open a run that nobody plays.
  screen.unmount();
  allow(true);
  await pass(1000);
  expect(await openRun(session)).toBe("");
});

test("a silent server keeps nobody in practice", async () => {
  const session = await open("squat");
  const run = PRACTICE + (await openRun(session));
  // Both requests stay without an answer, and 99 times over, so that no repeat gets through.
  for (const end of ["squat", "leave"]) {
    controls.answerNext({ path: `${run}/${end}/`, never: true, times: 99 });
  }
  await play("Squats", "lift", 14);
  await pressBack();
  // The camera stops at once, though the flow is still waiting for the server.
  expect(phone.calls()).toContain("stop");
  // The two waits close in on the limit: not closed after 4.9 seconds, closed after 5.1.
  await pass(4900);
  expect(onClose).not.toHaveBeenCalled();
  await pass(200);
  expect(onClose).toHaveBeenCalledTimes(1);
  await pass(120_000);
  // Two minutes later there is still one request to leave, as one without an answer isn't followed
  // by another.
  expect(answered("leave/")).toHaveLength(1);
});

test("what was done and left without a line reaches the server once there is one", async () => {
  const session = await open();
  await press("Enter practice for Squats");
  const network = jest.mocked(globalThis.fetch);
  // Kept because the next line replaces it; without it the fake server couldn't be reached again.
  const online = network.getMockImplementation();
  network.mockRejectedValue(new TypeError("Network request failed"));
  await play("Squats", "lift", 14);
  await pressBack();
  // Long enough for the flow to give up on the server before the screen is taken away.
  await pass(20_000);
  screen.unmount();
  network.mockImplementation(online);
  // The server has heard of neither the squats nor the end.
  await open();
  // The server still holds the run as open, but the user has left it, so the picker shows and not
  // the room.
  expect(screen.getByText("Practice zone")).toBeOnTheScreen();
  await pass(10_000);
  // Read from the server itself: the five squats were handed in before the end, so the closed run
  // holds them.
  const { open: run, sessions } = await loadPracticeDesk(session);
  expect([run, sessions[0]?.rep_count]).toEqual([undefined, 5]);
});

test("on a phone that is ahead, reps count until the run's clock ends it", async () => {
  // The run has two minutes and the phone is three ahead. Held against the phone's own clock, it
  // would have been over a minute before it began.
  aheadMs = 180_000;
  const run = await startPractice(signIn("zoya@kiru.example"), "squat", 2);
  // What the phone knows from the start has to do, however long the next answer takes.
  const letGo = holdCalls("GET", `/${run.id}/`);
  await open();
  await pass(1000);
  // Nearly the full two minutes are left, though the request for the run itself is still held
  // back.
  expect(screen.getByText(/^Practice 1:5\d$/)).toBeOnTheScreen();
  letGo();
  await play("Squats", "lift", 14);
  expect(screen.getByLabelText("5 squats. Best 5.")).toBeOnTheScreen();
  // With the seconds before it this makes about 125, past the 120 of the run. The second after it
  // is for the answers.
  await pass(110_000);
  await pass(1000);
  expect(screen.getByText(/· 5 squats · 2 min$/)).toBeOnTheScreen();
});

test.each([
  ["blink", "Blink Me"],
  ["squat", "Squats"],
] as const)("a screen reader calls a run of %s %j", async (kind, name) => {
  // A spy that is already in place keeps its calls, so those of the row before are cleared.
  const said = jest.spyOn(AccessibilityInfo, "announceForAccessibility").mockClear();
  await open(kind);
  await pass(1000);
  expect(said.mock.calls.flat()).toContain(name);
});

test("nobody is filmed for a run that the server refuses", async () => {
  const session = await open("squat");
  const path = `${PRACTICE}${await openRun(session)}/`;
  // The run is there on the desk, but asking for it alone says that it is gone. The flow has to
  // close without a press.
  controls.answerNext({ path, status: 404, body: { detail: "This practice is gone." } });
  await pass(6000);
  expect(onClose).toHaveBeenCalledTimes(1);
});

test("a phone call makes no new best", async () => {
  await open("blink");
  await play("Fist", "blink", 3);
  act(() => inFront.set(false));
  // Ten minutes at the back add nothing: the hold still reads two or three seconds, and the best
  // stays empty.
  await pass(600_000);
  act(() => inFront.set(true));
  await pass();
  expect(screen.getByLabelText(/^0:0[23]\.\d\. Best —\.$/)).toBeOnTheScreen();
});

test.each([
  ["forward", 3_600_000],
  ["back", -3_600_000],
])("a hold lasts as long as it does, though the phone's clock is set %s an hour", async (_, ms) => {
  await open("blink");
  await play("Fist", "blink", 3);
  // The phone's date jumps by an hour while the server stays where it was, since aheadMs takes the
  // jump off again. The hold is 3 and 2 seconds, so it must read four or five and no hour more or
  // less.
  aheadMs = ms;
  jest.setSystemTime(Date.now() + ms);
  await play("Fist", "blink", 2);
  expect(screen.getByLabelText(/^0:0[45]\.\d\. Best —\.$/)).toBeOnTheScreen();
});

test("after long away nobody is looked at before they say that they are there", async () => {
  await open("squat");
  // The calls are emptied just before the return, so the result names only cameras that were
  // started by coming back.
  const goAway = async (ms: number) => {
    act(() => inFront.set(false));
    await pass(ms);
    phone.calls();
    act(() => inFront.set(true));
    await pass(500);
    return phone.calls().filter((call) => call.startsWith("start"));
  };
  // After one minute the camera starts by itself; after ten it waits for a press on "Go on".
  expect(await goAway(60_000)).toEqual(["start lift"]);
  expect(await goAway(600_000)).toEqual([]);
  await press("Go on");
  await pass(500);
  expect(phone.calls()).toContain("start lift");
  expect(screen.queryByRole("button", { name: "Go on" })).toBeNull();
});

test("a hold makes no new best while there is no picture, and says so", async () => {
  await open("blink");
  await play("Fist", "blink", 3);
  // No events come unless play sends them, so these ten minutes are without a picture. The hold
  // stops near 3 seconds and goes on from there, to 5 or 6 after two more.
  await pass(600_000);
  expect(screen.getByText("Waiting for the picture.")).toBeOnTheScreen();
  expect(spoken()).toContain("Waiting for the picture.");
  expect(screen.getByLabelText(/^0:0[34]\.\d\. Best —\.$/)).toBeOnTheScreen();
  await play("Fist", "blink", 2);
  expect(screen.queryByText("Waiting for the picture.")).toBeNull();
  expect(screen.getByLabelText(/^0:0[56]\.\d\. Best —\.$/)).toBeOnTheScreen();
});

test("what couldn't be loaded comes by itself, and at a return what another phone has counted", async () => {
  controls.answerNext({ path: PRACTICE, status: 503, text: "" });
  const session = await open();
  expect(screen.getByText("Practice did not load")).toBeOnTheScreen();
  await pass(10_000);
  expect(screen.getByText("Practice zone")).toBeOnTheScreen();

  // The app is at the back while the other phone plays, so the visit can be seen only if the
  // return loads the desk again.
  act(() => inFront.set(false));
  const { id } = await startPractice(session, "squat", 2);
  await addPracticeRep(session, id);
  await leavePractice(session, id);
  act(() => inFront.set(true));
  await pass(1000);
  expect(screen.getByText(/· 1 squats · 2 min$/)).toBeOnTheScreen();
});

test("a run that can't begin says why, and the next try begins it", async () => {
  await open();
  // Neither granted before nor granted when asked. On the second try the check alone says yes.
  camera.mockResolvedValue(false);
  jest.spyOn(PermissionsAndroid, "request").mockResolvedValue("denied");
  await press("Enter practice for Squats");
  expect(screen.getByRole("alert")).toHaveTextContent("Allow the camera to play.");
  camera.mockResolvedValue(true);
  await press("Enter practice for Squats");
  expect(screen.getByText(/^Practice 0:0/)).toBeOnTheScreen();
});

test.each([
  ["jack", "is gone on with", /^Practice 0:0/],
  ["lunge", "is left alone: it isn't offered any more", "Practice zone"],
] as const)("an open run of a %s %s", async (kind, _, page) => {
  // Begun at the server before the screen opens, as if left over from an earlier visit. Jacks are
  // still offered and go on; lunges can be read but not begun, so the picker shows.
  await startPractice(signIn("zoya@kiru.example"), kind, null);
  await open();
  expect(screen.getByText(page)).toBeOnTheScreen();
});

test("practice that has just begun stays open where reads are long behind", async () => {
  // For its first nine seconds the new run is missing from what the server tells. That must not
  // pass for a run that has ended.
  controls.behave({ lagMs: 9000 });
  await open("squat");
  for (let second = 0; second < 20; second += 1) await pass(1000);
  expect(screen.getByText(/^Practice 0:2/)).toBeOnTheScreen();
  controls.behave({});
});

test("a run stands in the list as soon as it is left, where reads are long behind too", async () => {
  controls.behave({ lagMs: 9000 });
  await open();
  await press("Enter practice for Squats");
  await pass(3000);
  await pressBack();
  // Twelve seconds outlast the lag of nine. In that time the reads first lack the run, then show
  // it as open, then as ended, and the row has to stand through all three.
  for (let second = 0; second < 12; second += 1) {
    await pass(1000);
    expect(screen.getByText(/ 0 squats · Open$/)).toBeOnTheScreen();
  }
  controls.behave({});
});

test("practice goes on where reads are some seconds behind, and each rep counts once", async () => {
  controls.behave({ lagMs: 2000 });
  const session = await open("squat");
  await play("Squats", "lift", 8);
  const path = `${PRACTICE}${await openRun(session)}/squat/`;
  // The last one, whose answer gets lost.
  controls.answerNext({ path, status: 503, text: "", acts: true });
  await play("Squats", "lift", 3);
  await pass(12_000);
  const { open: run } = await loadPracticeDesk(session);
  // The fourth rep was counted although its answer failed. It isn't sent again, because a later
  // read shows 4; sending it would make 5.
  expect(answered("squat/")).toEqual([200, 200, 200, 503]);
  expect(run?.rep_count).toBe(4);
  expect(screen.getByLabelText("4 squats. Best 4.")).toBeOnTheScreen();
});

test("a visit that can't be read isn't told as none", async () => {
  await open();
  await press("Enter practice for Squats");
  await pass(500);
  await play("Squats", "lift", 14);
  // Neither the leaving nor the desk gets through, so the phone can't know the visits. An empty
  // list must then give the error and not claim that there were none.
  controls.behave({
    refuses: [
      { path: PRACTICE, status: 503 },
      { path: `${PRACTICE}*/leave/`, method: "POST", status: 503 },
    ],
  });
  await pressBack();
  await pass(10_000);
  expect(screen.queryByText("No visits yet")).toBeNull();
  expect(screen.getByRole("alert")).toHaveTextContent("Not today.");
});

test("one failure of the network is told once, also where a run couldn't begin", async () => {
  await open();
  const isOut = { path: PRACTICE, status: 503 };
  // Loading and starting fail alike. The list and the note below would both tell it, so one has to
  // keep quiet.
  controls.behave({ refuses: [isOut, { ...isOut, method: "POST" }] });
  act(() => inFront.set(false));
  act(() => inFront.set(true));
  await pass(1000);
  expect(screen.getAllByRole("alert")).toHaveLength(1);
  await press("Enter practice for Squats");
  await pass(1000);
  expect(screen.getAllByRole("alert")).toHaveLength(1);
});
