import { existsSync } from "node:fs";
import { italicFace } from "../src/ui/look/typefaces";
import { AT_HOME, startPhone } from "./phone/phone";

beforeEach(() => jest.useFakeTimers());
const pass = (ms = 1000) => jest.advanceTimersByTimeAsync(ms);

test("the phone's build starts, draws the introduction and leads to the login", async () => {
  const { complaints, texts, press } = startPhone();
  await pass();
  expect(complaints).toEqual([]);
  expect(texts()).toContain("1 of 5");

  press("Next");
  await pass();
  expect(texts()).toContain("2 of 5");

  press("Skip");
  await pass();
  expect(texts()).toContain("Continue with Google");
  expect(complaints).toEqual([]);
});

test("who is signed in comes to a home that works while no server answers", async () => {
  const { complaints, texts, press, questions } = startPhone(AT_HOME);
  questions.allow("POST_NOTIFICATIONS");
  await pass(60_000);
  expect(texts()).toEqual(expect.arrayContaining(["Tell the AI how you text.", "3 still off"]));

  press("Skip permission setup");
  await pass();
  expect(texts()).not.toContain("3 still off");
  expect(complaints).toEqual([]);
});

test("slanted text has a cut of its own, by the name that phones look for", () => {
  const { fontFamily } = italicFace();
  expect(existsSync(`dist/android/assets/fonts/${fontFamily}_italic.ttf`)).toBe(true);
});
