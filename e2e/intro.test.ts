import { startWalk, type Walk } from "./walk";

let walk: Walk;
afterEach(() => walk.end());

const press = (name: string) => walk.page.getByRole("button", { name, exact: true }).click();
const page = (name: string) => walk.page.getByRole("tab", { name, selected: true }).waitFor();

test("a newcomer turns the pages, watches the clip, and goes on to sign in", async () => {
  walk = await startWalk();
  await page("Content creator");
  await walk.page.mouse.move(195, 300);
  await walk.page.mouse.wheel(300, 0);
  await page("Content analyzer");

  await press("Next");
  await page("Content writer");
  await walk.page.waitForFunction(() => (document.querySelector("video")?.currentTime ?? 0) > 0.2);
  await press("Next");
  await walk.page.locator("video").waitFor({ state: "detached" });

  await press("Next");
  await press("Get started");
  await walk.page.getByRole("button", { name: "Continue with email" }).waitFor();
  await walk.page.reload();
  await walk.page.getByRole("button", { name: "Continue with email" }).waitFor();
  expect(walk.complaints).toEqual([]);
});

test("who wants less motion sees the clip's cover", async () => {
  walk = await startWalk();
  await walk.page.emulateMedia({ reducedMotion: "reduce" });
  await walk.page.getByRole("tab", { name: "Content writer" }).click();
  await page("Content writer");
  expect(await walk.page.locator("video").count()).toBe(0);
});

test("turning the phone doesn't turn the page", async () => {
  walk = await startWalk();
  await walk.page.getByRole("tab", { name: "Live games" }).click();
  // Only pages that have come to rest are moved by the turn alone.
  await walk.page.waitForTimeout(600);
  await walk.page.setViewportSize({ width: 844, height: 390 });
  await walk.page.waitForTimeout(400);
  await walk.page.setViewportSize({ width: 390, height: 844 });
  await walk.page.waitForTimeout(400);
  expect(await walk.page.getByText("5 of 5").isVisible()).toBe(true);
  expect(await walk.page.getByText("Play it on camera").boundingBox()).toMatchObject({ x: 16 });
});
