/*
 * Runs practice in the app as a member would, and checks where the keyboard's focus goes when
 * practice opens, closes or loads at a second try, and what ends a practice that was begun from
 * home. Each test puts its own walk into the shared `walk` before anything else, because
 * `afterEach` ends whatever is there, after a failed test too.
 */
import { comeHome, eventually, failNextCall, startWalk, type Walk } from "./walk";

let walk: Walk;
afterEach(() => walk.end());

test("the keyboard stays in the practice that covers a page, and comes back to its button", async () => {
  walk = await startWalk();
  const { page } = walk;
  const practice = page.getByRole("button", { name: "Practice zone" });
  // Playwright sends this function to the page as text, so it may use the page's `document` but
  // nothing from the test around it.
  const isFocused = (element: Element) => element === document.activeElement;
  await comeHome(page, "asha@kiru.example");
  await page.evaluate(() => window.__kiru.openLink("kiru://zone/profile"));
  await practice.press("Enter");
  const enter = page.getByRole("button", { name: /^Enter practice/ });
  await enter.focus();
  // Over the browser's own controls, and on from the start of the page.
  for (const _ of ["out", "in"]) await page.keyboard.press("Tab");
  expect(await page.getByRole("button", { name: "Back" }).last().evaluate(isFocused)).toBe(true);
  await page.keyboard.press("Escape");
  await eventually(async () => expect(await practice.evaluate(isFocused)).toBe(true));
});

test("the keyboard goes on in practice that loads only when it is tried again", async () => {
  walk = await startWalk();
  const { page } = walk;
  await comeHome(page, "asha@kiru.example");
  await page.evaluate(() => window.__kiru.openLink("kiru://zone/profile"));
  const practice = page.getByRole("button", { name: "Practice zone" });
  await practice.waitFor();
  // Has to be in place before the press that opens practice, or the call would go through and no
  // "Try again" would appear.
  const letGo = await failNextCall(page, "**/api/v1/battlezone/fighters/practice/", "Not now");
  await practice.press("Enter");
  await page.getByRole("button", { name: "Try again" }).press("Enter");
  letGo();
  await page.getByRole("button", { name: /^Enter practice/ }).waitFor();
  await page.locator("button:focus").waitFor();
});

test("a game of home is practised alone and left for home, or for a fight that is called", async () => {
  walk = await startWalk();
  const { page, server } = walk;
  const button = (name: string) => page.getByRole("button", { name, exact: true });
  const leave = button("Leave practice").first();
  const called = (end: string) => server.requests().filter(({ path }) => path.endsWith(end)).length;

  await comeHome(page, "asha@kiru.example");
  await page.evaluate(() => window.__kiru.playForCamera("Squats"));

  await button("Try Squats").click();
  await button("Don't show again").click();
  // Waits for 2 squats or more: a single digit counts from 2, and two digits or more cover 10 and
  // up. By then both "1" and "2" are due to have been spoken.
  await page.getByLabel(/^([2-9]|\d\d+) squats\./).waitFor();
  const spoken = await page.evaluate(() => window.__kiru.battleZone().spoken);
  // The camera opens with the run: a slow one is told of in between.
  const heard = spoken.filter((line) => line !== "Waiting for the picture.");
  expect(heard.slice(0, 3)).toEqual(["Ready.", "1", "2"]);
  await leave.click();
  await leave.waitFor({ state: "detached" });
  await page.getByRole("tab", { name: "Home", selected: true }).waitFor();
  await eventually(async () => expect(called("/leave/")).toBe(1));
  expect(called("/squat/")).toBeGreaterThan(1);

  await button("Try Squats").click();
  await page.getByLabel(/^[1-9]\d* squats?\./).waitFor();
  const fight = server.arrangeBattle("asha@kiru.example", { startsIn: 600 });
  await page.evaluate((id) => window.__kiru.openLink(`kiru://zone/fights/${id}`), fight);
  await button("Leave this battle").first().waitFor();
  await leave.waitFor({ state: "detached" });
  // The fight's id is part of the ending, so joining any other fight isn't counted.
  await eventually(async () => expect(called(`${fight}/join/`)).toBe(1));
  expect(walk.complaints).toEqual([]);
});
