/*
 * Presses that name the same thing share one opening until it ends: when the user is back, when it
 * has failed, or when it is answered and a second has passed. Fake timers play that second, and
 * the count of calls to open tells whether a press opened anew.
 */
import { openOnce } from "./open-once";
import { comeBack } from "./testing";

beforeEach(() => jest.useFakeTimers());

test("a second press opens nothing more, and has the same answer", async () => {
  const open = jest.fn(async () => "fern.jpg");
  const answers = [openOnce("gallery", open), openOnce("gallery", open)];
  expect(await Promise.all(answers)).toEqual(["fern.jpg", "fern.jpg"]);
  await openOnce("settings", open);
  expect(open).toHaveBeenCalledTimes(2);
});

test.each<[string, () => Promise<unknown>, () => unknown, number]>([
  ["the user is back from it", async () => {}, comeBack, 0],
  ["the user is back, and no answer ever comes", () => new Promise(() => {}), comeBack, 1000],
  ["it should have come", async () => {}, () => {}, 1000],
  ["it failed", () => Promise.reject(new Error("No such page")), () => {}, 0],
])("it can be opened anew once %s", async (why, answer, then, afterMs) => {
  const open = jest.fn(answer);
  openOnce(why, open).catch(() => {});
  // Lets the promises settle: a failure ends the opening here, so that row needs 0 ms more.
  await jest.advanceTimersByTimeAsync(0);
  await then();
  await jest.advanceTimersByTimeAsync(afterMs);
  openOnce(why, open).catch(() => {});
  expect(open).toHaveBeenCalledTimes(2);
});
