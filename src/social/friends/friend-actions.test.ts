import { actionsFor } from "./friend-actions";

test.each([
  ["friends", "", ["remove"]],
  ["incoming", "f1", ["accept", "decline"]],
  ["incoming", "", []],
  ["none", "", ["add"]],
  ["requested", "f1", []],
  ["blocked", "f1", []],
])("somebody who is %j, with the request %j, can be met by %j", (relation, id, actions) => {
  expect(actionsFor({ relation, friendship_id: id })).toEqual(actions);
});
