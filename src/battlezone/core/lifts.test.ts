import { fightLabel, isLift, liftWord, oneLift } from "./lifts";

test.each([
  ["high_knees", true, ["High knees", "high knees", "high knee"]],
  ["push_ups", true, ["Push ups", "push ups", "push up"]],
  ["burpee", false, ["burpee", "burpee", "burpee"]],
  ["Squat", false, ["Squat", "Squat", "Squat"]],
  ["constructor", false, ["constructor", "constructor", "constructor"]],
  ["", false, ["", "", ""]],
])("what the server calls %j is a lift: %s; its words are %j", (fightType, isKnown, words) => {
  expect(isLift(fightType)).toBe(isKnown);
  expect([fightLabel(fightType), liftWord(fightType), oneLift(fightType)]).toEqual(words);
});
