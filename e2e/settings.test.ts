/*
 * One walk through the settings checks that each change ends up in the phone's storage, that a
 * grant withdrawn on the phone's own screen shows on the return, and that logging out clears the
 * device key. The grants and the capture setting are put in place first, and the page is then
 * reloaded to start with them.
 */
import { eventually, signInAs, startWalk, type Walk } from "./walk";

let walk: Walk;
afterEach(() => walk.end());

test("settings reach the keyboard, the phone's own show on the return, and the way out is open", async () => {
  walk = await startWalk("/app.html?lab=on&screen=settings");
  const { page } = walk;
  const press = (name: string) => page.getByRole("button", { name, exact: true }).click();
  const smartSuggest = page.getByRole("switch", { name: "Smart Suggest" });
  // The key goes in as an argument because the inner function runs in the page, where this scope's
  // variables do not exist.
  const stores = (key: string, text: string) =>
    eventually(async () =>
      expect(await page.evaluate((name) => window.__kiru.storage.get(name), key)).toBe(text),
    );
  await signInAs(page, "asha@kiru.example");
  await page.evaluate(async () => {
    await window.__kiru.storage.set("chat_capture_enabled", "true");
    window.__kiru.setGrants({ enabled: true, selected: true, readsChats: true });
  });
  await page.reload();

  await press("Keyboard, feel and look");
  await page.getByRole("switch", { name: "Haptics" }).click();
  await page.getByRole("switch", { name: "Haptics", checked: true }).waitFor();
  await press("Keyboard theme Forest");
  await stores("haptic_enabled", "true");
  await stores("theme", "forest");

  await smartSuggest.click();
  await page.getByRole("switch", { name: "KIRU ZOLT" }).uncheck();
  await press("Close settings");
  await smartSuggest.waitFor({ state: "hidden" });
  // The app has turned the stored setting off itself: the test only unchecked the phone's switch.
  await stores("chat_capture_enabled", "false");

  await press("Log out. Sign out of this account");
  await press("Confirm leave");
  await page.getByRole("button", { name: /Continue with Google/ }).waitFor();
  await stores("auth_device_key", "");
  expect(walk.complaints).toEqual([]);
});
