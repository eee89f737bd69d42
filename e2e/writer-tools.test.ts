import { eventually, signInAs, startWalk, type Walk } from "./walk";

let walk: Walk;
afterEach(() => walk.end());

const press = (name: string) => walk.page.getByRole("button", { name, exact: true }).click();
const field = (name: string) => walk.page.getByRole("textbox", { name, exact: true });
const copied = () => walk.page.evaluate(() => navigator.clipboard.readText());

/** The app on one of its screens, with somebody signed in. */
async function openTool(screen: string, email = "asha@kiru.example") {
  walk = await startWalk(`/app.html?lab=on&screen=${screen}`);
  await walk.page.context().grantPermissions(["clipboard-read", "clipboard-write"]);
  await signInAs(walk.page, email);
}

test("a line is fixed and copied, and another one translated", async () => {
  await openTool("grammar");
  await field("Fix draft").fill("i am running late");
  await press("Polite");
  const fix = walk.page.getByRole("button", { name: "Fix", exact: true });
  await fix.press("Enter");
  const fixed = walk.page.getByText(/^"I'm running late/);
  await fixed.waitFor();
  // The button rested meanwhile, and the keyboard goes on from there.
  expect(await fix.evaluate((element) => element === document.activeElement)).toBe(true);
  await press("Tap to Copy");
  await walk.page.getByRole("button", { name: "Copied" }).waitFor();
  await eventually(async () => expect(`"${await copied()}"`).toBe(await fixed.textContent()));

  await walk.page.evaluate(() => window.__kiru.showLabScreen("translate"));
  await press("Portuguese");
  await field("Translate draft").fill("good morning");
  await field("Translate draft").press("Enter");
  await press("Copy translation");
  await eventually(async () => expect(await copied()).toMatch(/^bom dia/i));
  expect(walk.complaints).toEqual([]);
});

test("without a network the draft stays, and without credits the store is near", async () => {
  await openTool("rewrite", "zoya@kiru.example");
  const draft = field("Rewrite draft");
  await draft.fill("see you at eight");
  await walk.page.context().setOffline(true);
  await press("Rewrite");
  await walk.page.getByText("Could not rewrite. Check your connection.").waitFor();
  expect(await draft.inputValue()).toBe("see you at eight");

  await walk.page.context().setOffline(false);
  await press("Rewrite");
  await press("Get credits");
  await draft.waitFor({ state: "hidden" });
  await walk.page.evaluate(() => window.__kiru.back());
  await draft.waitFor();
  expect(await draft.inputValue()).toBe("see you at eight");
});
