/*
 * Checks that quick fingers do no damage: a second tap that lands on whatever has replaced the
 * first button, and scrolling that starts on a button just pressed. `tapTwice` aims at a point of
 * the page, because a locator would look for its own button again and miss what took its place.
 * The first two tests then search the server's requests for what a stray tap would have set off.
 */
import type { Locator } from "playwright-core";
import { comeHome, eventually, startWalk, type Walk } from "./walk";

let walk: Walk;
afterEach(() => walk.end());

const button = (name: string | RegExp) => walk.page.getByRole("button", { name, exact: true });

/** As a finger does: the second tap lands where the first did, whatever stands there by then. */
async function tapTwice(control: Locator, fromEnd = 0.5): Promise<void> {
  // Once it stands still and takes touches.
  await control.click({ trial: true });
  const { x, y, width, height } = (await control.boundingBox()) as DOMRect;
  // `fromEnd` is a share of the width, counted from the right edge. On a button at 20 that is 200
  // wide, 0.5 gives 120, the middle, and 0.1 gives 200, close to the right end.
  const place = [x + width * (1 - fromEnd), y + height / 2] as const;
  await walk.page.mouse.click(...place, { clickCount: 2, delay: 60 });
}

test("a booked fight stays booked when its guide is closed by a double tap", async () => {
  walk = await startWalk();
  const { page, server } = walk;
  server.holdTime(true);
  const fight = server.arrangeBattle("asha@kiru.example", { startsIn: 50, lasts: 600 });
  await comeHome(page, "asha@kiru.example");
  await page.evaluate((id) => window.__kiru.openLink(`kiru://zone/fights/${id}`), fight);
  await tapTwice(button("Continue"));
  // It lies where "Continue" was, and acts when it is meant.
  const reject = button("Reject this fight");
  await reject.waitFor();
  expect(server.requests().filter(({ path }) => path.includes("reject"))).toEqual([]);
  // One tap that is meant must still work, or a button that ignores everything would pass too.
  await reject.click();
  await reject.waitFor({ state: "hidden" });
});

test("a find outlives the double tap that closes a sheet over its buttons", async () => {
  walk = await startWalk();
  const { page, server } = walk;
  await comeHome(page, "asha@kiru.example");
  await page.getByRole("tab", { name: "Curatorix" }).click();
  await button(/^Collections/).click();
  await button(/^The fern book, /).click();
  await button("Repot a fern without drama").click();
  await button("Publish to a room").click();
  // Aims near the right end of "Close", so that the second tap falls on the find's buttons below
  // the sheet.
  await tapTwice(button("Close"), 0.1);
  await button("Close").waitFor({ state: "hidden" });
  // This button belongs to the find, so pressing it again shows that the find is still open.
  await button("Publish to a room").click();
  expect(server.requests().filter(({ method }) => method === "DELETE")).toEqual([]);
});

test("a page scrolls on from a button that was just pressed", async () => {
  walk = await startWalk();
  const { page } = walk;
  await comeHome(page, "asha@kiru.example");
  await button("Open profile").click();
  await button("Open settings").click();
  await button("Keyboard, feel and look").click();
  const haptics = page.getByRole("switch", { name: "Haptics" });
  const top = async () => ((await haptics.boundingBox()) as DOMRect).y;
  await haptics.click();
  // Measured after the click, so that a shift caused by the press itself isn't taken for
  // scrolling.
  const before = await top();
  // The pointer still rests on the switch. Four steps of 20 must move it up by 80, say from 300 to
  // 220; one step swallowed would leave it at 240.
  for (const step of [20, 20, 20, 20]) await page.mouse.wheel(0, step);
  await eventually(async () => expect(await top()).toBeCloseTo(before - 80));
});
