/*
 * Takes a newcomer from the application to a booked fight in one long test, where each stage needs
 * the one before. The text of the chosen day is the thread through it: it is read when the
 * challenge is made, recognises the time offered in reply, and finds the booked fight in the list.
 * The reply comes from the server once its clock has been moved on.
 */
import { comeHome, eventually, startWalk, type Walk } from "./walk";

let walk: Walk;
afterEach(() => walk.end());

const SECOND = 1000;
/** How she applies. */
const ZOYA = {
  Name: "Zoya Khan",
  Email: "zoya@kiru.example",
  "What you do": "Interpreter",
  "About you": "I lose in four languages.",
};
/** What the phone receives when a challenge has been answered. */
const NEWS = { data: { open: "battlezone", tab: "profile" } };

test("a new fighter challenges somebody, is offered other times, and books one", async () => {
  walk = await startWalk();
  const { page, server } = walk;
  const button = (name: string | RegExp) => page.getByRole("button", { name, exact: true });
  const tab = (name: string) => page.getByRole("tab", { name, exact: true });

  await comeHome(page, "zoya@kiru.example");
  await tab("Vazuva Vive").click();

  await tab("Fighters").click();
  await button("Become a fighter").click();
  // The keys are the names of the form's fields, so they have to change together with the labels.
  for (const [name, text] of Object.entries(ZOYA)) {
    await page.getByRole("textbox", { name, exact: true }).fill(text);
  }
  await button("Apply").click();
  await tab("Profile").waitFor();

  const fighters = button(/^Open .+'s profile/);
  // Scrolls the list to its end first, so that the button for searching is looked for from the
  // farthest place.
  await fighters.last().scrollIntoViewIfNeeded();
  // It stands above them, however far they are scrolled.
  expect((await button("Search fighters").boundingBox())?.y).toBeGreaterThan(0);
  await button("Search fighters").click();
  const search = page.getByRole("textbox", { name: "Search fighters" });
  await search.fill("a");
  // Whatever is found stands right below, wherever the list stood before.
  await eventually(async () => {
    const [field, first] = await Promise.all([
      search.boundingBox(),
      fighters.first().boundingBox(),
    ]);
    // A field without a box counts as 0, while a missing first fighter fails and is tried again,
    // so an empty list can't pass.
    expect(first?.y).toBeGreaterThan(field?.y ?? 0);
  });
  await search.fill("Sofia");
  await button(/^Open Sofia Lindqvist's profile/).click();
  await button("Challenge Sofia Lindqvist now").click();
  await page.getByRole("radio", { name: "15 minutes" }).click();
  // Far enough away to be called the same after midnight.
  const chosen = page.getByRole("radiogroup", { name: "Day" }).getByRole("radio").nth(4);
  // Counting starts at 0, so nth(4) is the fifth day. Its text is taken from the page, which keeps
  // dates out of the test.
  const day = await chosen.innerText();
  await chosen.click();
  await button("Set the time").click();
  await page.getByLabel("Time", { exact: true }).fill("20:00");
  await button("Set").click();
  const send = button("Send the fight to Sofia Lindqvist");
  await send.click();
  // The challenge has to be off before the clock moves, or the ten seconds could pass without
  // Sofia having anything to think about.
  await send.waitFor({ state: "detached" });

  // Sofia thinks about it for some seconds.
  server.advanceTime(10 * SECOND);
  await page.evaluate((news) => window.__kiru.openNotice(news), NEWS);
  await page.getByText("Sofia Lindqvist sent other times").waitFor();
  // The offer is one hour after the 20:00 that was asked for. `\s` also accepts the narrow space
  // that some browsers put before PM.
  const start = new RegExp(`${day}, 9:00\\sPM`);
  await button(start).click();

  // Nobody presses this tab; booking has to lead there by itself.
  await page.getByRole("tab", { name: "Fights", selected: true }).waitFor();
  await page.getByRole("radio", { name: day, exact: true }).click();
  const pair = "Zoya Khan and Sofia Lindqvist";
  await button(`Watch ${pair}`).waitFor();
  // Looks for the time within this pair's group, so another fight at the same hour can't stand in
  // for it.
  await page.getByRole("group", { name: pair }).getByText(start).waitFor();
});
