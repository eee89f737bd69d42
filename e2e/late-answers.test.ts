/*
 * Holds back the server's answers to a save and lets them go once the user has moved on, first to
 * another screen, then to a draft. Neither late answer may bring up its find. A last save, with
 * nothing done after it, does open it.
 */
import { comeHome, holdCalls, startWalk, type Walk } from "./walk";

let walk: Walk;
afterEach(() => walk.end());

test("a save opens its find, but not over what was opened or written since", async () => {
  walk = await startWalk();
  const { page } = walk;
  const press = (name: string) => page.getByRole("button", { name, exact: true }).last().click();
  await comeHome(page, "asha@kiru.example");
  await page.evaluate(() => window.__kiru.openLink("kiru://room/sunday-kitchen"));

  const saves = "**/posts/*/save";
  let letGo = await holdCalls(page, saves);
  const answer = async () => {
    // Listening starts before the call is let go, or the response could pass unnoticed.
    const saved = page.waitForResponse(saves);
    letGo();
    await saved;
  };
  await press("Save to Curatorix");
  await press("Room details");
  await answer();
  // Were it covered, nobody could press this.
  await press("Invite link");
  await page.getByText(/\/join\/kiru-/).waitFor();

  await press("Back");
  letGo = await holdCalls(page, saves);
  await press("Save to Curatorix");
  await page.getByRole("textbox", { name: "Message" }).fill("Bring the m");
  await answer();
  await press("Save to Curatorix");
  await page.getByRole("button", { name: "Publish to a room" }).waitFor();
});
