import { act, render, screen } from "@testing-library/react-native";
import { useImperativeHandle } from "react";
import { AppState, DeviceEventEmitter, NativeModules, PermissionsAndroid } from "react-native";
import { fakeBattleZone } from "../../platform/testing";
import type { WebViewProps } from "../../platform/web-view.types";
import { serverData } from "../../services/server-data/server-data";
import { startServer } from "../../services/testing";
import { button, pass, press, tap } from "../../ui/testing";
import { VoiceIntake, type VoiceIntakeProps } from "./VoiceIntake";

jest.mock("../../platform/web-view", () => ({ WebView: MockWebView }));

let post: (message: object | string) => Promise<void>;
let losePage: () => void;
const run = jest.fn();

/** A page that does nothing by itself. */
function MockWebView({ onMessage, onError, ref }: WebViewProps) {
  useImperativeHandle(ref, () => ({ run }), []);
  losePage = () => act(() => onError?.());
  post = async (message) => {
    act(() => onMessage?.(typeof message === "string" ? message : JSON.stringify(message)));
    await pass();
  };
  return null;
}

const EPHEMERAL = "/api/v1/persona/voice/ephemeral";
const ONBOARD = "/api/v1/persona/me/onboard-voice";
const TALK = "[Kiru] Who are you?\n[You] Just call me Leo, I keep it short";
const QUESTIONS = [{ id: "name", kind: "text", prompt: "Your name?", required: true }];

const onFinished = jest.fn();
const onTypeInstead = jest.fn();

function open(props: Partial<VoiceIntakeProps> = {}) {
  const { session, controls } = startServer("leo@kiru.example");
  const intake = (more = props) => (
    <VoiceIntake {...session} {...{ onFinished, onTypeInstead }} {...more} />
  );
  const { unmount } = render(intake());
  return {
    controls,
    unmount,
    change: (more: typeof props) => screen.rerender(intake({ ...props, ...more })),
    bodies: (path: string) =>
      controls
        .requests()
        .filter((request) => request.path === path)
        .map(({ body }) => body),
  };
}

/** Starts a talk, which the page has to report on. */
async function talk(props?: Partial<VoiceIntakeProps>) {
  const opened = open(props);
  await press("Start voice onboarding");
  return opened;
}

const isShown = (text: string | RegExp) => screen.queryByText(text) !== null;

/** The phone's own interviewer, with the voices that it can't get. */
function bringInterviewer(...refused: string[]) {
  const module = {
    startEmbeddedVoice: jest.fn(async ({ voiceEngine }: { voiceEngine: string }) => {
      if (refused.includes(voiceEngine)) throw new Error(`No ${voiceEngine}`);
    }),
    finishEmbeddedVoice: jest.fn(async () => TALK),
    cancelEmbeddedVoice: jest.fn(),
    addListener() {},
    removeListeners() {},
  };
  NativeModules.AiPersonaManager = module;
  return module;
}

const tell = (type: string, text?: string) =>
  act(() => DeviceEventEmitter.emit("AiPersonaVoice", { type, text }));

const hearing = jest.spyOn(AppState, "addEventListener");
/** Brings the app to the front, or puts others before it. */
function showApp(isActive: boolean) {
  AppState.currentState = isActive ? "active" : "background";
  act(() => {
    for (const [event, hear] of hearing.mock.calls) {
      if (event === "change") hear(AppState.currentState);
    }
  });
}

beforeEach(() => {
  jest.clearAllMocks();
  AppState.currentState = "active";
  NativeModules.AiPersonaManager = undefined;
  jest.spyOn(PermissionsAndroid, "request").mockResolvedValue("granted");
});

test("a talk over the web page becomes the persona, once", async () => {
  const { bodies } = await talk({ questions: QUESTIONS });
  expect(button("Starting voice").props.accessibilityState).toMatchObject({ busy: true });
  expect(bodies(EPHEMERAL)).toEqual([
    { language: "auto", user_first_name: "", provider: "gemini", questions: [] },
  ]);

  await post({ type: "live_started" });
  expect(run).toHaveBeenLastCalledWith(expect.stringMatching(/__kiruUnlock\(\)/));
  await post("no JSON");
  await post({ type: "user_said", text: " I keep it short " });
  expect(isShown("I keep it short")).toBe(true);

  await press("Finish");
  expect(run).toHaveBeenLastCalledWith(expect.stringMatching(/__kiruFinish\(\)/));
  const changed = jest.spyOn(serverData.getQueryCache(), "findAll");
  const finished = { type: "finished", transcript: TALK, userFirstName: "there" };
  await post(finished);
  await post(finished);
  expect(bodies(ONBOARD)).toEqual([{ transcript: TALK, user_first_name: "there" }]);
  expect(onFinished).toHaveBeenCalledTimes(1);
  expect(changed).toHaveBeenCalled();
});

test("two quick presses start once; a refused microphone is said", async () => {
  const { controls } = open();
  jest.spyOn(PermissionsAndroid, "request").mockResolvedValue("denied");
  const start = button("Start voice onboarding");
  act(() => {
    tap(start);
    tap(start);
  });
  // Until the phone's question is answered, nothing is being waited for.
  button("Start voice onboarding");
  await pass();
  expect(PermissionsAndroid.request).toHaveBeenCalledTimes(1);
  expect(isShown("Mic permission needed to talk. Or type instead.")).toBe(true);
  expect(controls.requests()).toEqual([]);
  button("Start voice onboarding");
});

test.each([
  [{ status: 503, body: { detail: "No Voice Today" } }, "no voice today"],
  [{ body: {} }, "could not start voice."],
  [{ status: 400, body: { detail: "Cancelled by you" } }, ""],
])("a grant that fails with %j says %j", async (answer, words) => {
  const { controls } = open();
  controls.answerNext({ path: EPHEMERAL, ...answer });
  await press("Talk to Kiru zolt");
  expect(screen.queryByRole("alert")?.props.children ?? "").toBe(words);
  button("Start voice onboarding");
});

test("an interview that doesn't begin is given up", async () => {
  await talk();
  await post({ type: "error", message: "Cannot read property getUserMedia" });
  await pass(19_000);
  button("Starting voice");
  await pass(1000);
  expect(isShown("could not start voice.")).toBe(true);
  button("Start voice onboarding");
});

test("what the page complains about stands until the next start", async () => {
  await talk();
  await post({ type: "error", message: "Quota Exceeded" });
  expect(isShown("quota exceeded")).toBe(true);
  expect(isShown("I'm here. Answer out loud.")).toBe(false);
  button("Finish");
  await post({ type: "cut_off" });
  expect(isShown("quota exceeded")).toBe(true);
  await press("Start voice onboarding");
  await post({ type: "error", message: "speak a bit longer, then tap finish." });
  await press("Start voice onboarding");
  expect(screen.queryByRole("alert")).toBeNull();
});

test.each([
  [400, "Start voice onboarding"],
  [500, "Finish"],
])("after a save that fails with %i the way on is %j", async (status, wayOn) => {
  const { controls, bodies } = await talk();
  await post({ type: "live_started" });
  controls.answerNext({ path: ONBOARD, status, body: { detail: "Not Heard" } });
  const finished = { type: "finished", transcript: TALK };
  await post(finished);
  expect(isShown("not heard")).toBe(true);
  await press(wayOn);
  await post(finished);
  expect(bodies(ONBOARD)).toHaveLength(2);
  expect(onFinished).toHaveBeenCalledTimes(1);
});

test("a save that ends after the screen was left calls nobody, but home hears of it", async () => {
  const { controls, unmount } = await talk();
  await post({ type: "live_started" });
  controls.answerNext({ path: ONBOARD, delayMs: 1000 });
  await post({ type: "finished", transcript: TALK });
  screen.getByRole("progressbar", { name: "Saving your voice" });
  const changed = jest.spyOn(serverData.getQueryCache(), "findAll");
  unmount();
  await pass(2000);
  expect(changed).toHaveBeenCalled();
  expect(onFinished).not.toHaveBeenCalled();
});

test("the phone's own interviewer leads with the first voice that it gets", async () => {
  const module = bringInterviewer("gemini");
  const { bodies } = await talk({ questions: QUESTIONS });
  expect(bodies(EPHEMERAL)).toMatchObject([
    { provider: "gemini", questions: QUESTIONS },
    { provider: "chatgpt", questions: QUESTIONS },
  ]);
  expect(module.startEmbeddedVoice).toHaveBeenLastCalledWith({
    questions: QUESTIONS,
    voiceEngine: "chatgpt",
    voiceToken: expect.stringMatching(/^ek_/),
    voiceModel: "realtime-interviewer",
  });
  tell("ready");
  tell("user_said", " Hi ");
  expect(isShown("Hi")).toBe(true);

  module.finishEmbeddedVoice.mockRejectedValueOnce(new Error(""));
  await press("Finish");
  expect(isShown("speak a bit longer, then tap finish.")).toBe(true);
  await press("Finish");
  expect(bodies(ONBOARD)).toEqual([{ transcript: TALK, user_first_name: "" }]);
  expect(onFinished).toHaveBeenCalledTimes(1);
});

test("the page rests while the app is behind others, also when it came up there", async () => {
  await talk();
  await post({ type: "live_started" });
  showApp(false);
  expect(run).toHaveBeenLastCalledWith(expect.stringMatching(/__kiruRest\(true\)/));
  await post({ type: "live_started" });
  expect(run).toHaveBeenLastCalledWith(expect.stringMatching(/__kiruRest\(true\)/));
  showApp(true);
  expect(run).toHaveBeenLastCalledWith(expect.stringMatching(/__kiruRest\(false\)/));
});

test("the screen stays on while somebody talks, and a page that the phone has ended says so", async () => {
  const phone = fakeBattleZone();
  await talk();
  await post({ type: "live_started" });
  await post({ type: "user_said", text: "I keep it short" });
  expect(phone.calls()).toEqual(["acquire"]);
  losePage();
  expect(phone.calls()).toEqual(["release"]);
  expect(isShown("voice was cut off. start again, or type instead.")).toBe(true);
  expect(isShown("I keep it short")).toBe(false);
  await press("Start voice onboarding");
  await post({ type: "live_started" });
  button("Finish");
});

test("the phone's interviewer ends when the user goes, begins anew, and loses no word", async () => {
  const module = bringInterviewer();
  const { bodies } = await talk({ questions: QUESTIONS });
  tell("ready");
  module.finishEmbeddedVoice.mockResolvedValueOnce("[You] Leo");
  showApp(false);
  await pass();
  expect(module.cancelEmbeddedVoice).toHaveBeenCalledTimes(1);
  expect(module.startEmbeddedVoice).toHaveBeenCalledTimes(1);

  showApp(true);
  await pass();
  expect(module.startEmbeddedVoice).toHaveBeenCalledTimes(2);
  tell("ready");
  await press("Finish");
  expect(bodies(ONBOARD)).toEqual([{ transcript: `[You] Leo\n${TALK}`, user_first_name: "" }]);
});

test.each([
  ["the page", null],
  ["the phone's interviewer", bringInterviewer],
])("after an hour away %s listens again only once its user presses for it", async (_, bring) => {
  const module = bring?.();
  await talk({ questions: QUESTIONS });
  if (module) tell("ready");
  else await post({ type: "live_started" });
  const isHeard = () =>
    module
      ? module.startEmbeddedVoice.mock.calls.length > module.cancelEmbeddedVoice.mock.calls.length
      : !/__kiruRest\(true\)/.test(run.mock.lastCall?.[0]);
  expect(isHeard()).toBe(true);
  showApp(false);
  await pass(3_600_000);
  showApp(true);
  await pass(1000);
  expect(isHeard()).toBe(false);
  await press("Start voice onboarding");
  if (module) tell("ready");
  expect(isHeard()).toBe(true);
  button("Finish");
});

test("a talk that was cut off behind other apps can be finished, if enough was said", async () => {
  const phone = fakeBattleZone();
  const { bodies } = await talk();
  await post({ type: "live_started" });
  showApp(false);
  await pass(600_000);
  showApp(true);
  await post({ type: "cut_off", transcript: TALK });
  expect(isShown("I'm here. Answer out loud.")).toBe(false);
  expect(isShown("voice was cut off. tap finish, or type instead.")).toBe(true);
  expect(phone.calls()).toEqual(["acquire", "release"]);
  await press("Finish");
  expect(run).toHaveBeenLastCalledWith(expect.stringMatching(/__kiruFinish\(\)/));
  await post({ type: "finished", transcript: TALK });
  expect(bodies(ONBOARD)).toHaveLength(1);
});

test("without any voice the phone's interviewer isn't replaced by the page", async () => {
  const module = bringInterviewer("gemini", "chatgpt");
  await talk();
  expect(isShown("no chatgpt")).toBe(true);
  await press("Type answers instead");
  expect(module.cancelEmbeddedVoice).toHaveBeenCalledTimes(1);
  expect(onTypeInstead).toHaveBeenCalledTimes(1);
});

test("the phone's interviewer is called off when it stays silent, and when the screen is left", async () => {
  const module = bringInterviewer();
  const { unmount } = await talk();
  await pass(20_000);
  expect(isShown("could not start voice.")).toBe(true);
  expect(module.cancelEmbeddedVoice).toHaveBeenCalledTimes(1);

  let started = () => {};
  module.startEmbeddedVoice.mockReturnValue(
    new Promise((resolve) => {
      started = resolve;
    }),
  );
  await press("Start voice onboarding");
  unmount();
  expect(module.cancelEmbeddedVoice).toHaveBeenCalledTimes(2);
  started();
  await pass();
  expect(module.cancelEmbeddedVoice).toHaveBeenCalledTimes(3);
});

test("a talk that starts by itself waits for the questions of the phone's interviewer", async () => {
  const module = bringInterviewer();
  const { change } = open({ autoStart: true });
  await pass();
  expect(module.startEmbeddedVoice).not.toHaveBeenCalled();
  change({ questions: QUESTIONS });
  await pass();
  change({ questions: [...QUESTIONS] });
  await pass();
  expect(module.startEmbeddedVoice).toHaveBeenCalledTimes(1);
});
