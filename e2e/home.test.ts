/*
 * Walks a signed-in user through home in a browser: to the notifications and back, through the
 * choice of a keyboard, to a suggestion and back again. The permissions, grants and settings are
 * set before signing in, so that home is first drawn with them. The one test assigns `walk` before
 * anything else, and the hook after it ends that same walk.
 */
import { signInAs, startWalk, type Walk } from "./walk";

const SETUP_LATER = '{"startup_dismiss_accessibility":true,"startup_dismiss_keyboard":true}';

let walk: Walk;
afterEach(() => walk.end());

test("a day on home: what is new, the keyboard's last switch, a card that leads on, and back", async () => {
  walk = await startWalk();
  const { page, server, complaints } = walk;
  const button = (name: string | RegExp) => page.getByRole("button", { name });
  const greeting = page.getByRole("heading", { name: "Asha" });
  const back = () => page.evaluate(() => window.__kiru.back());

  await page.getByRole("heading").first().waitFor();
  await page.evaluate((settings) => {
    window.__kiru.setPermissions({ notifications: "granted", microphone: "granted" });
    window.__kiru.setGrants({ enabled: true });
    return window.__kiru.storage.set("settings_json", settings);
  }, SETUP_LATER);
  await signInAs(page, "asha@kiru.example");
  await greeting.waitFor();

  await button(/^Notifications, \d+ new$/).click();
  // Without this wait the greeting awaited after `back` could be the one that had never gone.
  await greeting.waitFor({ state: "hidden" });
  await back();
  await greeting.waitFor();

  await page.getByText("2 still off").waitFor();
  await button("Make KIRU ZOLT the default keyboard").click();
  await page.getByRole("radio", { name: "KIRU ZOLT keyboard" }).click();
  await page.getByText("2 still off").waitFor({ state: "hidden" });

  await button("Suggest, Reply").click();
  await greeting.waitFor({ state: "hidden" });

  // Home needs no answer to greet the user again.
  server.answerNext({ path: "/api/v1/persona/me", never: true });
  server.answerNext({ path: "/api/v1/finds/rooms/notices", never: true });
  // With both answers withheld, the greeting and the count can only come from what the page
  // already holds.
  await back();
  await greeting.waitFor();
  expect(await button(/^Notifications, \d+ new$/).isVisible()).toBe(true);
  expect(await page.getByRole("progressbar").count()).toBe(0);
  expect(complaints).toEqual([]);
});
