import { act } from "@testing-library/react-native";
import { AppState, type AppStateStatus, PermissionsAndroid } from "react-native";
import { askPermissions } from "../platform/permissions";
import { onUserHere } from "./user-here";

const listeners = new Set<(state: AppStateStatus) => void>();
jest.spyOn(AppState, "addEventListener").mockImplementation((event, listener) => {
  if (event === "change") listeners.add(listener);
  return { remove: () => listeners.delete(listener) } as never;
});
const turn = (state: AppStateStatus) => {
  for (const listener of listeners) listener(state);
};

const GRANTED = { "android.permission.CAMERA": "granted" } as never;

/** The phone asks for the camera, until the test answers. */
async function question() {
  let answer = () => {};
  jest.spyOn(PermissionsAndroid, "requestMultiple").mockImplementation(
    () =>
      new Promise((resolve) => {
        answer = () => resolve(GRANTED);
      }),
  );
  const asked = askPermissions(["camera"]);
  await act(async () => {});
  return async () => {
    answer();
    await asked;
  };
}

test("who answers a question of the app's own hasn't gone, unless they don't come back from it", async () => {
  const hear = jest.fn();
  const stop = onUserHere(hear);

  const answer = await question();
  turn("background");
  turn("active");
  await answer();
  expect(hear).not.toHaveBeenCalled();

  const answerAway = await question();
  turn("background");
  await answerAway();
  expect(hear.mock.calls).toEqual([[false]]);
  turn("active");
  expect(hear.mock.calls).toEqual([[false], [true]]);

  turn("background");
  expect(hear).toHaveBeenCalledTimes(3);
  stop();
  turn("active");
  expect(hear).toHaveBeenCalledTimes(3);
});

test("who leaves while a question still waits for its turn has gone", async () => {
  const hear = jest.fn();
  const stop = onUserHere(hear);
  Object.assign(AppState, { currentState: "background" });
  const answer = await question();
  turn("background");
  expect(hear.mock.calls).toEqual([[false]]);

  Object.assign(AppState, { currentState: "active" });
  turn("active");
  await act(async () => {});
  turn("background");
  turn("active");
  await answer();
  expect(hear.mock.calls).toEqual([[false], [true]]);
  stop();
});
