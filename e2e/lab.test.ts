/*
 * Drives the lab page, which shows the app in an iframe and changes its screen and look by buttons
 * outside it, and then the app's own page with the lab on and off. Presses go to `page`, while
 * their results are looked for in `app`. The screen and the size of the letters are given in the
 * address, so a test chooses them when it starts its walk.
 */
import type { Locator } from "playwright-core";
import { eventually, signInAs, startWalk, type Walk } from "./walk";

let walk: Walk;
afterEach(() => walk.end());

test("the lab shows any screen straight away, and in any look", async () => {
  walk = await startWalk("/lab.html?screen=grammar");
  const { page } = walk;
  const app = page.frameLocator("iframe");
  const press = (name: string) => page.getByRole("button", { name, exact: true }).click();
  await app.getByRole("textbox", { name: "Fix draft" }).waitFor();
  // Screens are looked at without the phone's questions over them.
  expect(await page.evaluate(() => window.__kiru.question())).toBe("");

  await press("tutorial");
  await app.getByRole("heading", { name: "Practice zone" }).waitFor();
  await page.goBack();
  await app.getByRole("textbox", { name: "Fix draft" }).waitFor();

  await press("interests");
  await app.getByRole("heading", { name: "Your interests" }).waitFor();
  await page.reload();
  await app.getByRole("heading", { name: "Your interests" }).waitFor();
  // The reload keeps the chosen screen and adds nothing to the history: a single step back still
  // leads to the grammar screen.
  await page.goBack();
  await app.getByRole("textbox", { name: "Fix draft" }).waitFor();

  // Those of Vazuva Vive stand apart from the app.
  await press("Fight started, fighter");
  await app.getByRole("button", { name: "Leave room" }).first().waitFor();
  await page.goBack();
  await app.getByRole("textbox", { name: "Fix draft" }).waitFor();

  await page.evaluate(() => window.__kiru.askForConsent());
  const text = app.getByText("When you tap Suggest");
  const ink = () => text.evaluate((element) => getComputedStyle(element).color);
  // The colour has to be read before the press, as `ink` asks the element anew at each call.
  const inkAtNight = await ink();
  await press("Light");
  await eventually(async () => expect(await ink()).not.toBe(inkAtNight));
  expect(walk.complaints).toEqual([]);
});

test("outside the lab the app starts and stays as ever", async () => {
  walk = await startWalk("/app.html?screen=tutorial");
  const { page } = walk;
  const introduction = page.getByRole("heading", { name: "Turn a clip into a post" });
  await introduction.waitFor();
  // The address names a screen but has no `lab=on`, so neither it nor this call may take the
  // introduction away.
  await page.evaluate(() => window.__kiru.showLabScreen("tutorial"));
  expect(await introduction.isVisible()).toBe(true);
});

test("letters can be as large as a phone's user may set them", async () => {
  walk = await startWalk("/lab.html?screen=grammar&letters=1.3");
  const { page } = walk;
  const app = page.frameLocator("iframe");
  const size = (letters: Locator) =>
    letters.evaluate((element) => Number.parseFloat(getComputedStyle(element).fontSize));
  const look = async () => ({
    title: await size(app.getByRole("heading", { name: "Fix" }).first()),
    field: await size(app.getByRole("textbox", { name: "Fix draft" })),
    back: await size(app.getByRole("button", { name: "Back" }).getByText("‹")),
  });
  const large = await look();
  // Both sizes are measured on the same server, so the address is built on the origin of the open
  // page.
  await page.goto(`${new URL(page.url()).origin}/lab.html?screen=grammar`);
  const usual = await look();
  // Ratios are compared, so the usual sizes may change freely: a title of 20 pixels would have to
  // come out at 26.
  expect(large.title / usual.title).toBeCloseTo(1.3);
  expect(large.field / usual.field).toBeCloseTo(1.3);
  // A sign that fills its disc stays as it is.
  expect(large.back).toBe(usual.back);
});

test("the foot of a room goes on beneath the phone's own bar", async () => {
  walk = await startWalk("/app.html?lab=on&screen=room");
  await signInAs(walk.page, "asha@kiru.example");
  const field = walk.page.getByRole("textbox", { name: "Message" });
  await eventually(async () => {
    // Two points 4 pixels from the left edge are compared, one level with the field's top and one
    // 2 pixels above the window's end. A separate strip under the foot would give a different
    // element at the lower point.
    const isOfOnePiece = await field.evaluate((element) => {
      const beside = document.elementFromPoint(4, element.getBoundingClientRect().top);
      return beside === document.elementFromPoint(4, window.innerHeight - 2);
    });
    expect(isOfOnePiece).toBe(true);
  });
});
