import { eventually, startWalk, type Walk } from "./walk";

let walk: Walk;
afterEach(() => walk.end());

const press = (name: string) => walk.page.getByRole("button", { name, exact: true }).click();
const page = (name: string) => walk.page.getByRole("tab", { name, selected: true }).waitFor();

/** How far the words stand from the edges: on a plate, which itself leaves a margin. */
const INSET = 30;

/** Waits until the pages lie still, as wide as the window and with that one in it. */
const rest = (title: string, width = 390) =>
  eventually(async () => {
    const place = await walk.page.getByText(title, { exact: true }).boundingBox();
    expect(place).toMatchObject({ x: INSET, width: width - 2 * INSET });
  });

test("a newcomer turns the pages, watches the clip, and goes on to sign in", async () => {
  walk = await startWalk();
  // The first page shows before there is a second one to turn to.
  await walk.page.getByText("See what the clip is doing").waitFor({ state: "attached" });
  await walk.page.getByRole("heading", { name: "Turn a clip into a post" }).hover();
  await walk.page.mouse.wheel(300, 0);
  await page("Content analyzer");
  await rest("See what the clip is doing");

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
  await rest("Play it on camera");
  await walk.page.setViewportSize({ width: 844, height: 390 });
  await rest("Play it on camera", 844);
  await walk.page.setViewportSize({ width: 390, height: 844 });
  await rest("Play it on camera");
  // The browser still tells of the end of the last scroll.
  await walk.page.waitForTimeout(400);
  expect(await walk.page.getByText("5 of 5").isVisible()).toBe(true);
  await rest("Play it on camera");
});
