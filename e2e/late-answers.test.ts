import { comeHome, startWalk, type Walk } from "./walk";

let walk: Walk;
afterEach(() => walk.end());

test("a save opens its find, but not over the page that was opened since", async () => {
  walk = await startWalk();
  const { page } = walk;
  const press = (name: string) => page.getByRole("button", { name, exact: true }).last().click();
  await comeHome(page, "asha@kiru.example");
  await page.evaluate(() => window.__kiru.openLink("kiru://room/sunday-kitchen"));

  const saves = "**/posts/*/save";
  let letGo = () => {};
  const isHeld = new Promise<void>((resolve) => {
    letGo = resolve;
  });
  await page.route(saves, async (route) => {
    await isHeld;
    await route.continue();
  });
  await press("Save to Curatorix");
  await press("Room details");
  const saved = page.waitForResponse(saves);
  letGo();
  await saved;
  // Were it covered, nobody could press this.
  await press("Invite link");
  await page.getByText(/\/join\/kiru-/).waitFor();

  await press("Back");
  await press("Save to Curatorix");
  await page.getByRole("button", { name: "Publish to a room" }).waitFor();
});
