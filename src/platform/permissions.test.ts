/*
 * Runs the Android side of permissions against spies on React Native: what the phone answers, how
 * long it takes and whether the app is in front are all set by the test. A request passes through
 * the app's own reasons, the queue and the phone's question, and the tests look at how often each
 * was reached. The queue and the set of put-off permissions live in the module, so they carry over
 * from one test to the next.
 */
import { Alert, AppState, NativeModules, PermissionsAndroid, Platform } from "react-native";
import {
  askPermission,
  askPermissions,
  askUnlessPutOff,
  forgetPutOff,
  hasPermission,
} from "./permissions";

const version = jest.spyOn(Platform, "Version", "get");
const check = jest.spyOn(PermissionsAndroid, "check").mockResolvedValue(false);
const request = jest.spyOn(PermissionsAndroid, "request").mockResolvedValue("denied");
const requestMultiple = jest.spyOn(PermissionsAndroid, "requestMultiple");
const alert = jest.spyOn(Alert, "alert").mockImplementation(() => {});
/**
 * Keeps what the code has registered, so that raise can call it.
 */
const listen = jest.mocked(AppState.addEventListener);

/** A phone on which everything was refused this many times. */
function refused(times: 0 | 1) {
  // Android says true here after one refusal, and false when there was none.
  const explains = jest.fn(async () => times === 1);
  NativeModules.PermissionsAndroid = { shouldShowRequestPermissionRationale: explains };
  return explains;
}

/**
 * The real setImmediate runs even under fake timers, and comes after the promises that are ready
 * by then.
 */
const settle = () => new Promise(jest.requireActual("timers").setImmediate);

beforeEach(() => {
  refused(0);
  request.mockClear();
  alert.mockClear();
  // Without this, raise would also call listeners from earlier tests.
  listen.mockClear();
});
afterEach(() => jest.useRealTimers());

test("notices need no permission before Android 13", async () => {
  version.mockReturnValue(32);
  expect(await hasPermission("notifications")).toBe(true);
  expect(await askPermission("notifications")).toBe("granted");
  expect(request).not.toHaveBeenCalled();

  version.mockReturnValue(33);
  expect(await hasPermission("notifications")).toBe(false);
  expect(await askPermission("notifications")).toBe("denied");
  expect(check).toHaveBeenCalledWith("android.permission.POST_NOTIFICATIONS");
});

test("a joint request answers for each permission by its own name", async () => {
  requestMultiple.mockResolvedValueOnce({
    "android.permission.CAMERA": "granted",
    "android.permission.RECORD_AUDIO": "never_ask_again",
  } as never);
  expect(await askPermissions(["camera", "microphone"])).toEqual({
    camera: "granted",
    microphone: "never_ask_again",
  });
});

test.each([
  ["the first refusal", 0, 0, "denied", "denied"],
  ["the second refusal, however quick", 1, 300, "never_ask_again", "never_ask_again"],
  ["a first question that is waved away", 0, 1500, "never_ask_again", "never_ask_again"],
  ["no question at all", 0, 300, "never_ask_again", "not_asked"],
] as const)("%s is told apart", async (_, refusals, tookMs, answer, told) => {
  jest.useFakeTimers();
  const explains = refused(refusals);
  request.mockImplementationOnce(async () => {
    // Moves the clock while the question is open. 300 ms is less than the 1000 an answer takes, so
    // never_ask_again becomes not_asked; 1500 ms leaves it as it is. In the second row the earlier
    // refusal already shows that a question came, however quick the answer.
    jest.advanceTimersByTime(tookMs);
    return answer;
  });
  expect(await askPermission("microphone")).toBe(told);
  expect(explains).toHaveBeenCalledWith("android.permission.RECORD_AUDIO");
});

const WHY = { title: "Why", message: "So", buttonPositive: "Allow", buttonNegative: "Not now" };

/** Answers the app's own dialog, once it is there. */
async function press(button: "Allow" | "Not now" | "beside it") {
  await settle();
  const [, , buttons, options] = alert.mock.lastCall ?? [];
  // A tap beside the dialog presses none of its buttons, and is told by onDismiss alone.
  if (button === "beside it") options?.onDismiss?.();
  else buttons?.find(({ text }) => text === button)?.onPress?.();
}

test("after a refusal Android asks only who has agreed to the reasons", async () => {
  await askPermission("camera", WHY);
  expect(alert).not.toHaveBeenCalled();
  expect(request).toHaveBeenCalledTimes(1);

  refused(1);
  for (const no of ["Not now", "beside it"] as const) {
    const asked = askPermission("camera", WHY);
    await press(no);
    expect(await asked).toBe("denied");
  }
  // Still the one request from before the refusal: whoever declines the reasons never gets to the
  // phone's question.
  expect(request).toHaveBeenCalledTimes(1);

  // What comes by itself rests from now on; a press asks again.
  expect(await askUnlessPutOff("camera", WHY)).toBe("denied");
  // Both came from the loop above; the call that came by itself showed no third.
  expect(alert).toHaveBeenCalledTimes(2);
  request.mockResolvedValueOnce("granted");
  const asked = askPermission("camera", WHY);
  await press("Allow");
  expect(await asked).toBe("granted");
  expect(request).toHaveBeenLastCalledWith("android.permission.CAMERA");

  // The grant has not taken the camera off the put-off list, so without this the next call would
  // be denied with no dialog.
  forgetPutOff();
  const askedNext = askUnlessPutOff("camera", WHY);
  await press("Allow");
  expect(await askedNext).toBe("denied");
  // The first question, the one that was granted, and this last one, which the spy denies by
  // default.
  expect(request).toHaveBeenCalledTimes(3);
});

test("questions take turns, and the same one is put once", async () => {
  const answers: ((answer: "granted") => void)[] = [];
  // Each question stays open until the test calls its entry in answers. The mockClear in
  // beforeEach leaves this in place for the tests below.
  request.mockImplementation(() => new Promise((resolve) => answers.push(resolve)));
  // mockClear forgets the calls of the joint request above but keeps the answer just set. In that
  // empty answer both permissions count as denied.
  requestMultiple.mockResolvedValueOnce({} as never).mockClear();
  const all = Promise.all([
    askPermission("notifications"),
    askPermission("camera"),
    askPermission("camera"),
    askPermissions(["camera", "microphone"]),
    askPermissions(["camera", "microphone"]),
  ]);
  await settle();
  expect(request.mock.calls).toEqual([["android.permission.POST_NOTIFICATIONS"]]);
  answers[0]?.("granted");
  await settle();
  // One call for two askers, and only after the first question was answered.
  expect(request.mock.calls.slice(1)).toEqual([["android.permission.CAMERA"]]);
  expect(requestMultiple).not.toHaveBeenCalled();
  answers[1]?.("granted");
  await all;
  expect(requestMultiple).toHaveBeenCalledTimes(1);
});

/** The phone tells of the app's life. */
const raise = (event: "change" | "focus") => {
  Object.assign(AppState, { currentState: "active" });
  // A listener that was stopped is still among these calls, and hears the event too.
  for (const [name, hear] of listen.mock.calls) if (name === event) hear("active");
};

test("a question waits for the app to be in front", async () => {
  Object.assign(AppState, { currentState: "background" });
  refused(1);
  const asked = askPermission("location", WHY);
  await settle();
  expect(alert).not.toHaveBeenCalled();
  // Until now the request has been waiting in wasRefusedOnce, which asks the phone nothing before
  // the app is in front.
  raise("change");
  await press("Not now");
  expect(await asked).toBe("denied");
});

test("a question that went with the app's activity holds up nobody after the next start", async () => {
  // The first question never settles, and would hold the queue for good.
  request.mockReturnValueOnce(new Promise(() => {})).mockResolvedValueOnce("granted");
  const [lost, next] = [askPermission("notifications"), askPermission("camera")];
  await settle();
  // Starts the second of patience after which the open question counts as lost. The timers are
  // real here, so the test takes that long.
  raise("focus");
  expect([await lost, await next]).toEqual(["lost", "granted"]);
});
