/*
 * Follows fights in one or two browser pages, with a server clock that each test stops before it
 * arranges the fight. The start, 50 seconds ahead, then can't come while guides are closed and
 * buttons pressed; a test that needs it moves the clock there itself. What the pages know of the
 * fight is read from the names of their status elements.
 */
import type { Page } from "playwright-core";
import { comeHome, eventually, lookAndGoBack, startWalk, type Walk } from "./walk";

let walk: Walk;
afterEach(() => walk.end());

const SECOND = 1000;

/** Opens a fight as somebody whose phone is set up, and closes its guide. */
async function enter(page: Page, email: string, fight: string): Promise<void> {
  await comeHome(page, email);
  // The id is passed as an argument because the function runs in the page, where this scope
  // doesn't exist.
  await page.evaluate((id) => window.__kiru.openLink(`kiru://zone/fights/${id}`), fight);
  await page.getByRole("button", { name: "Continue" }).click();
}

test("a fighter's squats reach who watches, and the clock ends the fight for both", async () => {
  walk = await startWalk();
  const { page: fighter, server } = walk;
  const watcher = await walk.another();
  server.holdTime(true);
  const fight = server.arrangeBattle("asha@kiru.example", { startsIn: 50, lasts: 600 });
  await Promise.all([
    enter(fighter, "asha@kiru.example", fight),
    enter(watcher, "zoya@kiru.example", fight),
  ]);

  await fighter.getByRole("status", { name: "Ready" }).waitFor();
  // The jump covers `startsIn` exactly. Time runs freely after that, so that squats can add up.
  server.advanceTime(50 * SECOND);
  server.holdTime(false);
  // The first digit must be 1 to 9, so "You 0" keeps this waiting until a squat has counted. The
  // watcher's page shows the same count under the fighter's name.
  await fighter.getByRole("status", { name: /^You [1-9]/ }).waitFor();
  await watcher.getByRole("status", { name: /^Asha Menon [1-9]/ }).waitFor();

  // This is the whole length of the fight, so the end is passed however little time has run since
  // the start.
  server.advanceTime(600 * SECOND);
  for (const page of [fighter, watcher]) {
    await page.getByRole("heading", { name: /^Ishita.* wins$/ }).waitFor();
  }
});

test("what calls a fight off stays in its place when a note comes by itself", async () => {
  walk = await startWalk();
  const { page, server } = walk;
  await page.setViewportSize({ width: 360, height: 640 });
  server.holdTime(true);
  const fight = server.arrangeBattle("asha@kiru.example", { startsIn: 50, lasts: 600 });
  await enter(page, "asha@kiru.example", fight);
  await page.getByRole("status", { name: "Ready" }).waitFor();
  const place = () => page.getByRole("button", { name: "Reject this fight" }).boundingBox();
  const before = await place();
  await page.evaluate(() => window.__kiru.playForCamera("A detector that won't load"));
  await page.getByRole("button", { name: "Reload the pose" }).waitFor();
  // The box holds position and size, so the button may neither move nor change its measure when
  // the note appears.
  expect(await place()).toEqual(before);
});

test("who looks elsewhere from their fight finds it as they left it, and goes on counting", async () => {
  walk = await startWalk();
  const { page, server } = walk;
  server.holdTime(true);
  const fight = server.arrangeBattle("asha@kiru.example", { startsIn: 50, lasts: 600 });
  await enter(page, "asha@kiru.example", fight);
  await page.getByRole("button", { name: "Turn your mic off" }).click();
  // Zero matches here, unlike in the waits for [1-9], because the detour is also made before the
  // fight has started.
  const count = () => page.getByRole("status", { name: /^You [0-9]+/ });
  const lookElsewhere = async () => {
    await page.evaluate(() => window.__kiru.openLink("kiru://friends"));
    await page.getByRole("heading", { name: "Friends" }).waitFor();
    // Without this, the wait at the end could be met by the count that was there before leaving.
    await count().waitFor({ state: "hidden" });
    await lookAndGoBack(page);
    await count().waitFor();
  };
  await lookElsewhere();
  await page.getByRole("button", { name: "Turn your mic on" }).waitFor();

  server.advanceTime(50 * SECOND);
  server.holdTime(false);
  await page.getByRole("status", { name: /^You [1-9]/ }).waitFor();
  await lookElsewhere();
  const reps = async () => Number((await count().getAttribute("aria-label"))?.match(/[0-9]+/)?.[0]);
  // Read after the return, so a higher number later shows that the counting goes on and wasn't
  // merely kept: 7 has to become 8 or more.
  const before = await reps();
  await eventually(async () => expect(await reps()).toBeGreaterThan(before));
  expect(walk.complaints).toEqual([]);
});
