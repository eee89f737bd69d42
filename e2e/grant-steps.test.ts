/*
 * Takes permission screens one at a time from a bench page and gives the phone's answers for them,
 * through buttons and switches in the same page. What a screen reports is gathered in a status
 * line that starts with "Told:", and the tests wait for it to grow.
 */
import { startWalk, type Walk } from "./walk";

let walk: Walk;
afterEach(() => walk.end());

const open = async (part: string) => {
  walk = await startWalk(`/bench.html?${new URLSearchParams({ part })}`);
  const { page } = walk;
  return {
    page,
    // Part of the text is enough, so "Told: off" is also met by "Told: off, on". The longer text
    // therefore has to be waited for last.
    told: (text: string) => page.getByRole("status").filter({ hasText: text }).waitFor(),
    press: (name: string) => page.getByRole("button", { name, exact: true }).click(),
  };
};

test("a guide takes a no, asks again, and goes on by itself after a yes", async () => {
  const { told, press } = await open("Guide to the microphone");
  await press("Mic & Voice Notes");
  await press("Don't allow");
  await told("Told: off");
  await press("Mic & Voice Notes");
  await press("Allow");
  await told("Told: off, on");
  expect(walk.complaints).toEqual([]);
});

test("a guide notices on the return what was switched on in the phone's settings", async () => {
  const { page, told, press } = await open("Guide to accessibility");
  await press("Enable accessibility");
  await press("Close settings");
  // Settings were closed with nothing switched on, which has to be reported as a no.
  await told("Told: off");
  await press("Enable accessibility");
  await page.getByRole("switch", { name: "KIRU ZOLT" }).check();
  await press("Close settings");
  await told("Told: off, on");
});

test("a page that needs full access opens the way once the keyboard has it", async () => {
  const { page, told, press } = await open("Access that is required");
  const access = page.getByRole("switch", { name: "Allow full access", exact: true });
  const settings = page.getByRole("region", { name: "Settings: On-screen keyboard" });
  expect(await page.getByRole("button", { name: "Continue" }).isDisabled()).toBe(true);

  // Clicked and not checked: the press leads to the settings and leaves the switch off for now,
  // which `check` would take for a failure.
  await access.click();
  await settings.getByRole("switch", { name: "KIRU ZOLT keyboard" }).check();
  // A switch of this name also stands on the page itself, so this one is looked up within the
  // settings.
  await settings.getByRole("switch", { name: "Allow full access" }).check();
  await press("Close settings");
  await press("Continue");
  await told("Told: continued");
  expect(await access.isChecked()).toBe(true);
});
