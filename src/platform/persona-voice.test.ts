/*
 * Checks that the voice functions bear a native module that is missing or incomplete, and that its
 * events reach whoever listens. A module without methods still counts as available, so callers
 * have to expect a rejected start even then.
 */
import { DeviceEventEmitter, NativeModules } from "react-native";
import {
  cancelEmbeddedPersonaVoice,
  finishEmbeddedPersonaVoice,
  isNativePersonaIntakeAvailable,
  startEmbeddedPersonaVoice,
  subscribePersonaVoice,
} from "./persona-voice";

const OPTIONS = { questions: [], voiceEngine: "gemini", voiceToken: "token", voiceModel: "live" };

test.each([
  ["without the module", undefined, false],
  ["with a module that lacks its methods", {}, true],
])("%s nothing starts, and nothing breaks", async (_, module, isAvailable) => {
  NativeModules.AiPersonaManager = module;
  expect(isNativePersonaIntakeAvailable()).toBe(isAvailable);
  await expect(startEmbeddedPersonaVoice(OPTIONS)).rejects.toThrow("native voice unavailable");
  await expect(finishEmbeddedPersonaVoice()).rejects.toThrow("native voice unavailable");
  // These two return nothing to check: the test fails if either throws.
  cancelEmbeddedPersonaVoice();
  subscribePersonaVoice(() => {})();
});

test("each listener hears every event until it stops", () => {
  // React Native's NativeEventEmitter expects these two methods of a module.
  NativeModules.AiPersonaManager = { addListener() {}, removeListeners() {} };
  const [one, other] = [jest.fn(), jest.fn()];
  const stop = subscribePersonaVoice(one);
  subscribePersonaVoice(other);
  DeviceEventEmitter.emit("AiPersonaVoice", { type: "ready" });
  // Ends the first listener alone: the other still hears the second event, which makes two.
  stop();
  DeviceEventEmitter.emit("AiPersonaVoice", { type: "user_said", text: "Hi" });
  expect(one.mock.calls).toEqual([[{ type: "ready" }]]);
  expect(other).toHaveBeenCalledTimes(2);
});
