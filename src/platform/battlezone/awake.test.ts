/*
 * Holds the screen awake twice and follows the calls that reach the faked module, where each
 * reading shows those since the reading before.
 */
import { AppState } from "react-native";
import { fakeBattleZone } from "../testing";
import { holdScreenAwake } from "./awake";

test("the screen stays on until the last hold ends, also after another app was in front", () => {
  const phone = fakeBattleZone();
  const listen = jest.spyOn(AppState, "addEventListener");
  const releaseFirst = holdScreenAwake();
  const releaseSecond = holdScreenAwake();
  const returnToApp = () => {
    for (const [, hear] of listen.mock.calls) hear("active");
  };
  expect(phone.calls()).toEqual(["acquire", "acquire"]);

  // The second call finds its hold already gone, so it can't end the other one.
  releaseFirst();
  releaseFirst();
  returnToApp();
  expect(phone.calls()).toEqual(["acquire"]);

  releaseSecond();
  returnToApp();
  expect(phone.calls()).toEqual(["release"]);
});
