/*
 * These tests sign in by email and through Google's chooser, with a refusal first in each case.
 * All begin at atLogin, which marks the introduction as seen and reloads. The stored device key
 * tells the outcome: it is empty after a refused password and set after a sign-in.
 */
import { eventually, startWalk, type Walk } from "./walk";

let walk: Walk;
afterEach(() => walk.end());

/** The login screen of somebody who has seen the introduction. */
async function atLogin() {
  walk = await startWalk();
  await walk.page.getByRole("heading").first().waitFor();
  // The mark is written to storage first and the page loaded again after it, so that the app
  // starts with it.
  await walk.page.evaluate(() => window.__kiru.storage.set("onboarded", "true"));
  await walk.page.reload();
  await walk.page.getByRole("heading", { name: "KIRU ZOLT" }).waitFor();
}

const button = (name: string) => walk.page.getByRole("button", { name, exact: true });
const field = (name: string) => walk.page.getByRole("textbox", { name, exact: true });
const stored = (key: string) => walk.page.evaluate((name) => window.__kiru.storage.get(name), key);

test("a newcomer mistypes the password, mends it, and is led into the setup", async () => {
  await atLogin();
  await button("Continue with email").click();
  await field("Email").fill("leo@kiru.example");
  await field("Password").fill("firstdya");
  await button("Sign in").click();
  const refusal = walk.page.getByRole("alert");
  await refusal.waitFor();
  expect(await refusal.innerText()).toBe(
    "That email or password is wrong. Check both and try again.",
  );
  expect(await stored("auth_device_key")).toBe("");

  await field("Password").fill("firstday");
  // The double click tests that a second press during the sign-in does not start another one.
  await button("Sign in").dblclick();
  await button("Sign in").waitFor({ state: "detached" });
  expect(await stored("auth_device_key")).toMatch(/^kiru-device-/);
  expect(await stored("suggest_enabled")).toBe("true");
  const exchanges = walk.server.requests().filter(({ path }) => path === "/api/v1/auth/firebase");
  // The count covers the whole test. One exchange means that the wrong password did not get as far
  // as this call, and that the double click made it only once.
  expect(exchanges).toHaveLength(1);
  // The email, the password and the device key must appear neither in the address nor in what the
  // walk collected as complaints.
  expect(walk.page.url()).not.toMatch(/leo|firstday|kiru-device/);
  expect(walk.complaints.join()).not.toMatch(/leo|firstday|kiru-device/);
});

test("on a small phone a refusal doesn't push the password under the keyboard", async () => {
  await atLogin();
  const { page } = walk;
  await page.setViewportSize({ width: 360, height: 640 });
  await button("Continue with email").click();
  await field("Email").fill("leo@kiru.example");
  await field("Password").fill("firstdya");
  await page.evaluate(() => window.__kiru.showKeyboard(320));
  await field("Password").press("Enter");
  await page.getByRole("alert").waitFor();
  await eventually(async () => {
    // The window is 640 high and the keyboard takes 320, so the field's lower edge must stay above
    // 320. When the field has no box, the fallback of 640 fails the check and it is tried again.
    const { y, height } = (await field("Password").boundingBox()) ?? { y: 640, height: 0 };
    expect(y + height).toBeLessThan(640 - 320);
  });
});

test("Google's chooser can be closed, refuses an unknown build, and signs in", async () => {
  await atLogin();
  const choose = async (answer: string) => {
    await button("Continue with Google").click();
    // The answer may only be given once the chooser is up, so the test waits for its question
    // first.
    await walk.page.waitForFunction(() => window.__kiru.question() === "Choose an account");
    await walk.page.evaluate((name) => window.__kiru.answerQuestion(name), answer);
  };
  // After the cancel the login screen must still work, since the next choice presses the same
  // button.
  await choose("Cancel");
  await walk.page.evaluate(() => window.__kiru.setGoogleRegistration(false));
  await choose("mina@kiru.example");
  const refusal = walk.page.getByRole("alert");
  await refusal.waitFor();
  expect(await refusal.innerText()).toMatch(/^Google Sign-In is not registered for this build\./);

  await walk.page.evaluate(() => window.__kiru.setGoogleRegistration(true));
  await choose("mina@kiru.example");
  await button("Continue with Google").waitFor({ state: "detached" });
  expect(await stored("auth_device_key")).toMatch(/^kiru-device-/);
});
