import { eventually, startWalk, type Walk } from "./walk";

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

  // Those of Vazuva Vive stand apart from the app.
  await press("Fight started, fighter");
  await app.getByRole("button", { name: "Leave room" }).first().waitFor();
  await page.goBack();
  await app.getByRole("textbox", { name: "Fix draft" }).waitFor();

  await page.evaluate(() => window.__kiru.askForConsent());
  const text = app.getByText("When you tap Suggest");
  const ink = () => text.evaluate((element) => getComputedStyle(element).color);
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
  await page.evaluate(() => window.__kiru.showLabScreen("tutorial"));
  expect(await introduction.isVisible()).toBe(true);
});
