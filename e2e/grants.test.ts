/*
 * Goes through the phone's permissions from two sides: the keyboard's request for consent, and a
 * catalogue page that lists the grants together. Each time the test leaves for a dialog or the
 * settings, answers there, and reads on the return what the app shows or has stored. The order of
 * steps counts, since a refusal or an earlier grant changes where the next press leads.
 */
import { startWalk, type Walk } from "./walk";

let walk: Walk;
afterEach(() => walk.end());

test("the keyboard's wish for the consent is put once, and only a yes leads on", async () => {
  walk = await startWalk();
  const { page } = walk;
  const consent = page.getByRole("dialog").filter({ hasText: "When you tap Suggest" });
  const settings = page.getByRole("region", { name: "Settings: Accessibility" });
  const captures = () => page.evaluate(() => window.__kiru.storage.get("chat_capture_enabled"));

  await page.evaluate(() => window.__kiru.askForConsent());
  await consent.waitFor();
  await page.evaluate(() => window.__kiru.back());
  await consent.waitFor({ state: "hidden" });
  // Read between the two requests, so that closing the dialog can't pass for a yes.
  expect(await captures()).toBe("");

  await page.evaluate(() => window.__kiru.askForConsent());
  await consent.getByRole("button", { name: "Enable accessibility" }).click();
  await settings.getByRole("switch", { name: "KIRU ZOLT" }).check();
  await settings.getByRole("button", { name: "Close settings" }).click();
  // Nothing is pressed in the dialog after the return; it has to notice the switch and close by
  // itself.
  await consent.waitFor({ state: "hidden" });
  // The storage holds text, so the yes is the word "true" and not a boolean.
  expect(await captures()).toBe("true");
  expect(walk.complaints).toEqual([]);
});

test("every grant is given where the phone gives it, and noticed on the return", async () => {
  walk = await startWalk("/catalogue.html?kit=Grants+and+configuration");
  const { page } = walk;
  const press = (name: string) => page.getByRole("button", { name, exact: true }).click();
  // Without `exact`, part of a name is enough: "KIRU ZOLT" would also match "KIRU ZOLT keyboard".
  // It works as long as one settings list is open at a time.
  const turnOn = (name: string) => page.getByRole("switch", { name }).check();
  const reads = (text: string) => page.getByText(text, { exact: true }).waitFor();

  await press("Mic & Voice Notes");
  await press("Don't allow");
  await reads("Off. Optional, to tune voice pacing");
  await press("Mic & Voice Notes");
  await press("Allow");
  await reads("On. Optional, to tune voice pacing");

  await press("Allow Location");
  await press("Don't allow");
  // After a refusal the app gives its reasons, and only who agrees to them is asked once more.
  await press("Allow Location");
  await press("not now");
  await press("Allow Location");
  // Exact names heed capitals, and two buttons here differ in nothing else: "allow" agrees to the
  // app's reasons, "Allow" answers the phone's question after them.
  await press("allow");
  await page.getByText("Allow KIRU ZOLT to access this device's approximate location?").waitFor();
  await press("Allow");
  await reads("On. Optional, so Suggest can use your area");

  // A keyboard that isn't enabled can't be picked, so both buttons lead to the same list at first.
  await press("Make Default");
  await turnOn("KIRU ZOLT keyboard");
  await turnOn("Allow full access");
  await press("Close settings");
  // "Ready" is the state in between: the keyboard is enabled but not yet the one in use.
  await reads("Ready. Optional. Toggle Kiru on in available keyboards");
  await reads("On. So Suggest can paste a message and fetch suggestions");

  // The same button now leads to a choice of keyboards, because ours has become one that can be
  // picked.
  await press("Make Default");
  await page.getByRole("radio", { name: "KIRU ZOLT keyboard" }).click();
  await reads("On. Optional. Switch to Kiru as your active input");

  await press("KIRU ZOLT");
  await press("Enable accessibility");
  await turnOn("KIRU ZOLT");
  await press("Close settings");
  await reads("On. Get smart suggestions");
  expect(walk.complaints).toEqual([]);
});
