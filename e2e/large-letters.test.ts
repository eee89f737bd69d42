/*
 * Checks that texts and controls stay whole and within reach when letters are twice as large and
 * the screen is narrow or low. Single parts are opened on the bench page, and the grammar screen
 * within the app. The window gets its size after the page has opened, so the layout may still
 * move, and the checks are repeated or wait until it fits.
 */
import type { Locator } from "playwright-core";
import { eventually, signInAs, startWalk, type Walk } from "./walk";

let walk: Walk;
afterEach(() => walk.end());

/** Nothing around it cuts the text off, and it ends in no dots. */
const isWhole = (text: Locator) =>
  text.evaluate((element) => {
    const { top, bottom, left, right } = element.getBoundingClientRect();
    // This finds lines hidden inside the element itself: with a height of 40, a content of 44
    // still passes and one of 45 doesn't.
    let isSeen = element.scrollHeight <= element.clientHeight + 4;
    // The walk goes up to the root, because a distant ancestor can cut the text off as well as the
    // parent.
    for (let box = element.parentElement; box; box = box.parentElement) {
      // A box with visible overflow cuts nothing off, so its edges don't count.
      if (getComputedStyle(box).overflow === "visible") continue;
      const edge = box.getBoundingClientRect();
      isSeen &&= top >= edge.top - 2 && bottom <= edge.bottom + 2;
      isSeen &&= left >= edge.left - 2 && right <= edge.right + 2;
    }
    return isSeen;
  });

// The texts are patterns because clocks and counts may change while the test looks.
test.each([
  ["bz-clock", [/^Fight started \d+:\d\d$/, /^7$/, /^9$/]],
  ["bz-practice-live", [/^Practice \d+:\d\d$/, /^\d+$/]],
  ["bz-fight", [/^Private zone$/]],
] as const)("in letters of 2 %s shows its clock and its counts whole", async (part, texts) => {
  walk = await startWalk(`/bench.html?part=${part}&letters=2`);
  const { page } = walk;
  for (const width of [360, 390]) {
    await page.setViewportSize({ width, height: 640 });
    for (const text of texts) {
      const shown = page.getByText(text).first();
      await eventually(async () => expect(await isWhole(shown)).toBe(true));
    }
  }
});

test("in letters of 2 a fighter reaches their microphone and camera on a low screen", async () => {
  walk = await startWalk("/bench.html?part=bz-check&letters=2");
  const { page } = walk;
  const button = (name: RegExp) => page.getByRole("button", { name });
  await page.setViewportSize({ width: 360, height: 520 });
  await button(/^Reject/).waitFor();
  for (const tool of [/^Turn your mic o/, /^Switch to the/]) {
    // It fails where something else would take the press.
    await button(tool).click({ trial: true });
  }
});

test("in letters of 2 a tool leads to the beginning of what it has made of a draft", async () => {
  walk = await startWalk("/app.html?lab=on&screen=grammar&letters=2");
  const { page } = walk;
  await page.setViewportSize({ width: 360, height: 640 });
  await signInAs(page, "asha@kiru.example");
  const field = page.getByRole("textbox", { name: "Fix draft" });
  await field.fill("i am running late and dont know if i make it to the dinner, start without me");
  await page.getByRole("button", { name: "Fix", exact: true }).click();
  const fixed = page.getByText(/^"I'm running late/);
  await fixed.waitFor();
  await eventually(async () => {
    // Both positions are taken in a single call, five frames apart, so that a scroll under way
    // shows as a difference. The string serves only to give five turns.
    const [before, now] = await fixed.evaluate(async (words) => {
      const top = () => words.getBoundingClientRect().top;
      const start = top();
      for (const _ of "12345") await new Promise(requestAnimationFrame);
      return [start, top()];
    });
    // The page has come to rest, with the words between its header and the field.
    expect(now).toBe(before);
    expect(now).toBeGreaterThan(100);
    expect(now).toBeLessThan(250);
  });
});
