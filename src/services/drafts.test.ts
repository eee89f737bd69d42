import { draftAt, forgetDrafts, withoutSent } from "./drafts";
import { endSession } from "./http/ended-sessions";

test.each([
  ["one", "one", ""],
  [" one\n", "one", ""],
  ["one  … two", " one ", "… two"],
  ["another", "one", "another"],
  ["ones", "one", "ones"],
  ["你好吗", "你好", "吗"],
  ["नमः", "नम", "नमः"],
  ["कलम लाना", "कल", "कलम लाना"],
  ["سلامت", "سلام", "سلامت"],
  ["👍🏽", "👍", "👍🏽"],
  ["👍👍", "👍", "👍"],
  ["so one", "one", "so one"],
  ["so\none\ntwo", "one", "so\ntwo"],
  ["one two three", "one\ntwo", "three"],
  ["", "one", ""],
])("of %j, once %j is sent, %j is left", (typed, sent, left) => {
  expect(withoutSent(typed, sent)).toBe(left);
});

test("each account has drafts of its own, until somebody signs out", async () => {
  draftAt("asha", "room", "r1").type("Bring the map");
  expect(draftAt("asha", "room", "r1").get()).toBe("Bring the map");
  expect(draftAt("asha", "room", "r2").get()).toBe("");
  expect(draftAt("leo", "room", "r1").get()).toBe("");
  forgetDrafts();
  expect(draftAt("asha", "room", "r1").get()).toBe("");

  draftAt("asha", "room", "r1").type("On its way");
  const failing = draftAt("asha", "room", "r1").send(() => Promise.reject(new Error("Late")));
  endSession({ apiBaseUrl: "", deviceKey: "asha" });
  await expect(failing).rejects.toThrow("Late");
  expect(draftAt("asha", "room", "r1").get()).toBe("");
  draftAt("asha", "room", "r1").type("Back after a failure");
  expect(draftAt("asha", "room", "r1").get()).toBe("");
});

test("what is sent leaves the field at once, and only what isn't said comes back, on lines of its own", async () => {
  const draft = draftAt("mira", "room", "r1");
  const fail = async () => {
    throw new Error("No line");
  };
  draft.type(" See you at eight\n");
  const sending = draft.send(fail);
  expect([draft.get(), draft.left()]).toEqual(["", "See you at eight"]);
  draft.type("Bring the map");
  expect(await draft.send(async () => "Too early")).toBeUndefined();
  await expect(sending).rejects.toThrow("No line");
  expect(draft.get()).toBe(" See you at eight\nBring the map");

  // It turns out that the first was said, while both are on their way.
  const again = draft.send(fail);
  draft.type("See you at eight");
  draft.sent("See you at eight");
  await expect(again).rejects.toThrow("No line");
  expect(draft.get()).toBe("Bring the map\nSee you at eight");

  // What is said without having been typed leaves the field alone, also when it fails.
  expect(await draft.send(async () => "Said", "Yes, please")).toBe("Said");
  await expect(draft.send(fail, "Yes, please")).rejects.toThrow("No line");
  expect(draft.get()).toBe("Bring the map\nSee you at eight");
});
