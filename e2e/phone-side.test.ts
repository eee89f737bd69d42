import { eventually, holdCalls, startWalk, type Walk } from "./walk";

let walk: Walk;
afterEach(() => walk.end());

const openPreview = async () => {
  walk = await startWalk("/");
  await walk.page.setViewportSize({ width: 1300, height: 900 });
  const app = walk.page.frameLocator("iframe");
  await app.getByRole("heading").first().waitFor();
  return { page: walk.page, app };
};

test("a newcomer signs in with one press", async () => {
  const { page, app } = await openPreview();
  const restarted = page.waitForEvent("framenavigated");
  await page.getByRole("button", { name: "Sign in as asha@kiru.example" }).click();
  await restarted;
  await app.getByRole("heading").first().waitFor();

  const name = await page.evaluate(async () => {
    const key = await window.__kiru.storage.get("auth_device_key");
    const headers = { Authorization: `Bearer ${key}` };
    const { user } = await (await fetch("/api/v1/me", { headers })).json();
    return user.display_name;
  });
  expect(name).toBe("Asha Menon");
});

test("grants are given on the phone's own pages, which the back button closes", async () => {
  const { page, app } = await openPreview();
  await page.getByRole("button", { name: "Keyboards" }).click();
  await app.getByRole("switch", { name: "KIRU ZOLT keyboard" }).check();
  await app.getByRole("switch", { name: "Allow full access" }).check();
  await page.getByRole("button", { name: "Back", exact: true }).click();
  await app
    .getByRole("region", { name: "Settings: On-screen keyboard" })
    .waitFor({ state: "hidden" });

  await page.reload();
  await app.getByRole("heading").first().waitFor();
  expect(await page.evaluate(() => window.__kiru.grants())).toMatchObject({ enabled: true });
  expect(await page.evaluate(() => window.__kiru.storage.get("full_access_enabled"))).toBe("true");
});

test("what is shared into the app waits for it, also while the phone still loads", async () => {
  const { page } = await openPreview();
  const letGo = await holdCalls(page, "**/app.html");
  await page.reload({ waitUntil: "commit" });
  const form = page.getByRole("form", { name: "Share into the app" });
  await form.getByLabel("Text").fill("Read this");
  await form.getByRole("button", { name: "Share" }).click();
  letGo();

  await eventually(async () => {
    const pending = await page.evaluate(() => window.__kiru.storage.get("pending_finds"));
    expect(JSON.parse(pending)).toEqual([expect.objectContaining({ text: "Read this" })]);
  });
});

test("a narrow window is all app, with the panel behind a handle", async () => {
  const { page, app } = await openPreview();
  await page.setViewportSize({ width: 390, height: 844 });
  await page.getByRole("heading", { name: "Try it as" }).waitFor({ state: "hidden" });
  expect(await app.locator("#app").boundingBox()).toMatchObject({
    x: 0,
    y: 0,
    width: 390,
    height: 844,
  });

  await page.getByRole("button", { name: "Accounts and the phone's own side" }).click();
  await page.getByRole("button", { name: "Sign in as asha@kiru.example" }).waitFor();
  await page.getByRole("button", { name: "Home screen" }).click();
  // The panel has given way to what the press did.
  await app.getByRole("button", { name: "KIRU ZOLT" }).click();
  await app.getByRole("region", { name: "Home screen" }).waitFor({ state: "hidden" });
});
