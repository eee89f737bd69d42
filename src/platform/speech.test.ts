import { AppState } from "react-native";
import { listenOnce } from "./speech";
import { FakeRecogniser } from "./testing";

test("nobody is listened to behind other apps, and what was said by then counts", () => {
  Object.assign(globalThis, { SpeechRecognition: FakeRecogniser });
  const hearing = jest.spyOn(AppState, "addEventListener");
  const [onHeard, onEnd] = [jest.fn(), jest.fn()];
  listenOnce({ language: "en-IN", onHeard, onError() {}, onEnd });
  const { latest } = FakeRecogniser;
  latest.hear("mango");
  for (const [, hear] of hearing.mock.calls) hear("background");
  expect(latest.stop).toHaveBeenCalledTimes(1);
  latest.hear("mango", "cake");
  latest.onend?.();
  expect(onHeard).toHaveBeenLastCalledWith("mango cake");
  expect(onEnd).toHaveBeenCalledTimes(1);
});
