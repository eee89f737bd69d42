import { callLabel, isFault } from "./call-plate";

test.each([
  ["", null, [], false, ""],
  ["", 70, [], false, "Pose accuracy 70 percent."],
  ["", 70, [25], true, "Pose accuracy 70 percent."],
  ["", 100, [25], false, "Pose accuracy 100 percent."],
  ["Knees apart", null, [], true, "Knees apart"],
  ["Perfect.", 90, [], false, "Perfect. 90 percent."],
])("the call %j at %j percent with %j out of line: a fault is %s, read as %j", (...row) => {
  const [word, accuracy, bad, fault, label] = row;
  const call = { word, speak: "", accuracy, bad };
  expect([isFault(call), callLabel(call)]).toEqual([fault, label]);
});
