/*
 * These tests cover moving about the app: the place bar, swipes, both ways back, scroll positions,
 * shares and links that open the app. A fresh walk starts before each of them, and most go through
 * atHome, which signs in and waits for the Home tab. The place bar serves as the sign of where the
 * user is: a selected tab means that place is open, and a hidden bar means that something covers
 * it.
 */
import { eventually, signInAs, startWalk, type Walk } from "./walk";

const ASHA = "asha@kiru.example";
const FINDS = "/api/v1/finds";
const REEL = "https://www.instagram.com/reel/monsoon-walk/";

let walk: Walk;
beforeEach(async () => {
  walk = await startWalk();
});
afterEach(() => walk.end());

/** Shows on the places alone, so it tells whether something lies over them. */
const placeBar = () => walk.page.getByRole("tablist", { name: "Home, Curatorix, Assistant" });
const tab = (name: string) => placeBar().getByRole("tab", { name });
const atPlace = (name: string) => placeBar().getByRole("tab", { name, selected: true }).waitFor();
const overPlaces = () => placeBar().waitFor({ state: "hidden" });

/** As Asha, with everything allowed. */
async function signIn() {
  // The wait for a heading makes sure the app has drawn its first screen before the permissions
  // are set. They must be in place before the sign-in, so that no setup prompt stands between it
  // and Home.
  await walk.page.getByRole("heading").first().waitFor();
  await walk.page.evaluate(() => {
    window.__kiru.setPermissions({
      notifications: "granted",
      microphone: "granted",
      camera: "granted",
    });
    window.__kiru.setGrants({ enabled: true, selected: true });
  });
  await signInAs(walk.page, ASHA);
}

async function atHome() {
  await signIn();
  await atPlace("Home");
}

test("the place bar ends where the last of three quick taps leads, and a swipe leads home", async () => {
  await atHome();
  // The taps follow one another without a wait for the selection, so a new one can arrive while
  // the last change is still under way.
  for (const name of ["Vazuva Vive", "Home", "Vazuva Vive"]) {
    await tab(name).click();
  }
  // This leaves time for a late effect of the earlier taps to show, since the check below reads
  // the state only once.
  await walk.page.waitForTimeout(400);
  expect(await tab("Vazuva Vive").getAttribute("aria-selected")).toBe("true");

  const { mouse } = walk.page;
  await mouse.move(80, 200);
  await mouse.down();
  // The finger goes 240 pixels to the right in eight moves of 30, so the page gets a drag to
  // follow and not a single jump.
  await mouse.move(320, 205, { steps: 8 });
  // Home, inert beside the window, has followed the finger before that lets go.
  const home = walk.page.locator("[inert]").first();
  // Home waits one window width, 390 pixels, to the left. After a drag of 240 its left edge must
  // be at -150, and that while the button is still down.
  await eventually(async () => expect((await home.boundingBox())?.x).toBe(240 - 390));
  await mouse.up();
  await atPlace("Home");
  expect(walk.complaints).toEqual([]);
});

test("the selected tab shows its whole name on a small phone", async () => {
  await walk.page.setViewportSize({ width: 360, height: 640 });
  await atHome();
  for (const name of ["Home", "Curatorix", "Rooms", "Vazuva Vive"]) {
    await tab(name).click();
    await atPlace(name);
    const label = tab(name).getByText(name);
    // A text that is cut off has a scroll width greater than its client width, so a difference of
    // 0 means the whole name fits.
    expect(await label.evaluate((text) => text.scrollWidth - text.clientWidth)).toBe(0);
  }
});

test("the phone's back button and the browser's lead the same way", async () => {
  await atHome();
  await walk.page.evaluate(() => window.__kiru.openLink("kiru://friends/requests"));
  await overPlaces();
  // This is the browser's own history, while the second half of the test goes back through the
  // phone's button. Both must uncover Home.
  await walk.page.goBack();
  await atPlace("Home");

  await placeBar().getByRole("button", { name: "Assistant" }).click();
  await overPlaces();
  await walk.page.evaluate(() => window.__kiru.back());
  await atPlace("Home");
});

test("back from what was opened, a page stands where it was left, and later begins at its top", async () => {
  const { page } = walk;
  await page.setViewportSize({ width: 360, height: 640 });
  await atHome();
  await tab("Curatorix").click();
  const collections = page.getByRole("button", { name: /^Collections/ });
  await collections.waitFor();
  const y = async () => (await collections.boundingBox())?.y ?? 0;
  // Positions are measured from the top of the window, which is 640 high. More than 640 means that
  // Collections lies below the edge and the page is at its top.
  expect(await y()).toBeGreaterThan(640);

  const diya = page.getByRole("button", { name: "Open Suggest with Diya" });
  // By itself: a press that also scrolls is quicker than the page hears of it.
  await diya.scrollIntoViewIfNeeded();
  await diya.click();
  await overPlaces();
  await page.evaluate(() => window.__kiru.back());
  await atPlace("Curatorix");
  // Less than 640 shows that the page is still scrolled down after the way back. Going through the
  // tabs, as below, must put it at its top again.
  await eventually(async () => expect(await y()).toBeLessThan(640));

  await tab("Home").click();
  await tab("Curatorix").click();
  await eventually(async () => expect(await y()).toBeGreaterThan(640));
});

test("the writer's tools are three presses from Home, and so is the way back", async () => {
  await atHome();
  const button = (name: string) => walk.page.getByRole("button", { name, exact: true });
  await walk.page.getByRole("button", { name: /content writer/i }).click();
  await walk.page.getByRole("textbox", { name: "Draft" }).fill("i am late");
  await button("Grammar").click();
  await button("Fix").click();
  await walk.page.getByText(/^"I'm late/).waitFor();

  await walk.page.evaluate(() => window.__kiru.back());
  await walk.page.getByRole("heading", { name: "Content writer" }).waitFor();
  await walk.page.evaluate(() => window.__kiru.back());
  await atPlace("Home");
});

test("a share that can't be saved shows once, and is saved later without a word", async () => {
  const { page, server } = walk;
  // The path is compared whole, so calls on a single find, such as its enriching, are not counted
  // as saves.
  const saves = () =>
    server
      .requests()
      .filter(({ method, path }) => method === "POST" && path === FINDS)
      .map(({ status }) => status);
  const waiting = async () =>
    JSON.parse(await page.evaluate(() => window.__kiru.storage.get("pending_finds"))).length;
  // Leaving and returning is what makes the app try its waiting shares again.
  const comeBack = () =>
    page.evaluate(() => {
      window.__kiru.leaveApp();
      window.__kiru.returnToApp();
    });
  // Only the saving is refused, so the sign-in and the other calls go on as usual.
  server.behave({ refuses: [{ path: FINDS, method: "POST", status: 503 }] });

  // Shared before the sign-in, so that the app finds it at its first look.
  await page.getByRole("heading").first().waitFor();
  await page.evaluate((url) => window.__kiru.share({ url }), REEL);
  await signIn();
  await overPlaces();
  // The card's last button closes it.
  await page.getByRole("button").last().click();
  await atPlace("Home");
  // The app may have tried more than once by now, so the test counts from here and asks only for
  // more, not for an exact number.
  const before = saves().length;
  await comeBack();
  await eventually(async () => expect(saves().length).toBeGreaterThan(before));
  // A refused retry must neither drop the share nor put it in the queue a second time.
  expect(await waiting()).toBe(1);

  server.behave({});
  await comeBack();
  await eventually(async () => expect(await waiting()).toBe(0));
  // However many tries were refused, just one may have succeeded, or the find would be saved
  // twice.
  expect(saves().filter((status) => status === 200)).toHaveLength(1);
  expect(await placeBar().isVisible()).toBe(true);

  // A new share does bring its card up, so the silence before belongs to the retried one alone.
  await page.evaluate(() => window.__kiru.share({ text: "Green door" }));
  await overPlaces();
});

test("a link that starts the app opens when the user is in", async () => {
  const { origin } = new URL(walk.page.url());
  // The link is part of the address the app starts from, before anybody has signed in, so it has
  // to be kept until the sign-in is done.
  await walk.page.goto(`${origin}/app.html?link=kiru://room/room-joined`);
  await signIn();
  await walk.page.getByRole("heading").first().waitFor();
  await overPlaces();
  // The app began with the link, yet back must still find Home beneath it.
  await walk.page.evaluate(() => window.__kiru.back());
  await atPlace("Home");
});
