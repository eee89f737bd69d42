import { draftAt, forgetDrafts, withoutSent } from "./drafts";
import { endSession } from "./http/ended-sessions";

test.each([
  ["one", "one", ""],
  [" one\n", "one", ""],
  ["one  … two", " one ", "… two"],
  ["another", "one", "another"],
  ["ones", "one", "ones"],
  ["你好吗", "你好", "吗"],
  ["", "one", ""],
])("of %j, once %j is sent, %j is left", (typed, sent, left) => {
  expect(withoutSent(typed, sent)).toBe(left);
});

test("each account has drafts of its own, until somebody signs out", () => {
  draftAt("asha", "room", "r1").type("Bring the map");
  expect(draftAt("asha", "room", "r1").get()).toBe("Bring the map");
  expect(draftAt("asha", "room", "r2").get()).toBe("");
  expect(draftAt("leo", "room", "r1").get()).toBe("");
  forgetDrafts();
  expect(draftAt("asha", "room", "r1").get()).toBe("");

  endSession({ apiBaseUrl: "", deviceKey: "asha" });
  draftAt("asha", "room", "r1").type("Back after a failure");
  expect(draftAt("asha", "room", "r1").get()).toBe("");
});
