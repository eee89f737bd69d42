import { eventually, signInAs, startWalk, type Walk } from "./walk";

const ASHA = "asha@kiru.example";
const FINDS = "/api/v1/finds";
const REEL = "https://www.instagram.com/reel/monsoon-walk/";

let walk: Walk;
beforeEach(async () => {
  walk = await startWalk();
});
afterEach(() => walk.end());

const title = (name: string) => walk.page.getByRole("heading", { name, exact: true }).waitFor();
const selectedTab = () => walk.page.getByRole("tab", { selected: true }).getAttribute("aria-label");

/** As Asha, with everything allowed. */
async function signIn() {
  await walk.page.getByRole("heading").first().waitFor();
  await walk.page.evaluate(() => {
    window.__kiru.setPermissions({ notifications: "granted", microphone: "granted" });
    window.__kiru.setGrants({ enabled: true, selected: true, readsChats: true });
  });
  await signInAs(walk.page, ASHA);
}

async function atHome() {
  await signIn();
  await walk.page.getByRole("tab", { name: "Home" }).waitFor();
}

test("the place bar ends where the last of three quick taps leads, and a swipe leads home", async () => {
  await atHome();
  for (const name of ["Vazuva Vive", "Home", "Vazuva Vive"]) {
    await walk.page.getByRole("tab", { name }).click();
  }
  await walk.page.waitForTimeout(400);
  expect(await selectedTab()).toBe("Vazuva Vive");

  const { mouse } = walk.page;
  await mouse.move(80, 200);
  await mouse.down();
  await mouse.move(320, 205, { steps: 8 });
  // The page has followed the finger before that lets go.
  const zone = walk.page.getByRole("heading", { name: "Vazuva Vive" });
  await eventually(async () => expect((await zone.boundingBox())?.x).toBeGreaterThan(240));
  await mouse.up();
  await walk.page.getByRole("tab", { name: "Home", selected: true }).waitFor();
  expect(walk.complaints).toEqual([]);
});

test("the phone's back button and the browser's lead the same way", async () => {
  await atHome();
  await walk.page.evaluate(() => window.__kiru.openLink("kiru://friends/requests"));
  await title("Friends");
  await walk.page.goBack();
  await walk.page.getByRole("tab", { name: "Home" }).waitFor();

  await walk.page.getByRole("button", { name: "Assistant" }).click();
  await title("The assistant");
  await walk.page.evaluate(() => window.__kiru.back());
  await walk.page.getByRole("tab", { name: "Home" }).waitFor();
});

test("the writer's tools are three presses from Home, and so is the way back", async () => {
  await atHome();
  const button = (name: string) => walk.page.getByRole("button", { name, exact: true });
  await button("Open the content writer").click();
  await walk.page.getByRole("textbox", { name: "Draft" }).fill("i am late");
  await button("Grammar").click();
  await button("Fix").click();
  await walk.page.getByText(/^"I'm late/).waitFor();

  for (const place of ["Content writer", "Home"]) {
    await walk.page.evaluate(() => window.__kiru.back());
    await title(place);
  }
});

test("a share that can't be saved shows once, leaves the app usable, and is saved later", async () => {
  const { page, server } = walk;
  const close = () => page.getByRole("button", { name: "Close" }).click();
  /** Waits for the answer to the save of that number. */
  const answered = (count: number) =>
    eventually(async () => {
      const saves = server
        .requests()
        .filter(({ method, path }) => method === "POST" && path === FINDS);
      expect(saves.map(({ status }) => status)).toEqual([503, 503, 200, 200].slice(0, count));
    });
  server.answerNext({ path: FINDS, method: "POST", status: 503, times: 2 });

  // Shared before the sign-in, so that the app finds it at its first look.
  await page.getByRole("heading").first().waitFor();
  await page.evaluate((url) => window.__kiru.share({ url }), REEL);
  await signIn();
  await title("Saving what you share");
  await answered(1);
  await close();
  await answered(2);
  expect(await selectedTab()).toBe("Home");

  await page.evaluate(() => {
    window.__kiru.leaveApp();
    window.__kiru.returnToApp();
  });
  await title("Saving what you share");
  await answered(3);
  await close();
  await page.getByRole("tab", { name: "Home" }).waitFor();

  await page.evaluate(() => window.__kiru.share({ text: "Green door" }));
  await title("Saving what you share");
  await answered(4);
});

test("a link that starts the app opens when the user is in", async () => {
  const { origin } = new URL(walk.page.url());
  await walk.page.goto(`${origin}/app.html?link=kiru://room/room-joined`);
  await signIn();
  await title("Rooms");
});
