import { clean, core, lean, loose } from "./polish";

test.each([
  ["hey wyd u free tonight", "Hey, what are you up to? Are you free tonight?"],
  ["hey are you free", "Hey, are you free?"],
  ["hi kabir, can we meet", "Hi kabir, can we meet?"],
  ["hello there", "Hello there."],
  ["wyd?? nothing here", "What are you up to? Nothing here."],
  ["i dont know, lets meet friday", "I don't know, let's meet Friday."],
  ["see my freind tomorow", "See my friend tomorrow."],
  ["what a day 🌺", "What a day 🌺"],
  ["have a nice trip", "Have a nice trip."],
  ["जल्दी मिलते हैं", "जल्दी मिलते हैं."],
  ["", ""],
])("clean(%j) is %j", (draft, text) => {
  expect(clean(draft)).toBe(text);
});

test("the shorter forms keep the point", () => {
  const draft = "hey I think we should really go. are you in";
  expect(lean(draft)).toBe("We should go. Are you in?");
  expect(core(draft)).toBe("Are you in?");
  expect(loose("Running late.")).toBe("running late");
});
