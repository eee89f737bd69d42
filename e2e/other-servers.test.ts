/*
 * Takes two users through long stretches of the app while the server answers late and refuses
 * searches with status 403. The hook starts the walk and sets these manners before a test makes
 * its first step. The helpers look `walk` up at each call, so they work on the current test's
 * page. Most steps simply press the next thing, as Playwright waits for it to appear; explicit
 * waits stand where a result must have arrived before the walk goes on.
 */
import type { Manners } from "../server/controls.types";
import { comeHome, startWalk, type Walk } from "./walk";

/** A server that keeps its word, and does no more. */
const MANNERS: Partial<Manners> = {
  lagMs: 2000,
  keyLagMs: 1000,
  leavesOut: true,
  refuses: [{ path: "*/search", status: 403 }],
};

let walk: Walk;
beforeEach(async () => {
  walk = await startWalk();
  walk.server.behave(MANNERS);
});
afterEach(() => walk.end());

/** What lies on top stands last. */
const button = (name: string | RegExp) =>
  walk.page.getByRole("button", { name, exact: true }).filter({ visible: true }).last();
const press = (name: string | RegExp) => button(name).click();
/**
 * There is no `last` here: an action fails if two visible fields bear the same name, so a covered
 * screen must not leave its own in sight.
 */
const field = (name: string) =>
  walk.page.getByRole("textbox", { name, exact: true }).filter({ visible: true });
const heading = (name: string) =>
  walk.page.getByRole("heading", { name, exact: true }).filter({ visible: true });
const tab = (name: string) => walk.page.getByRole("tab", { name, exact: true });
const back = () => walk.page.evaluate(() => window.__kiru.back());

test("a newcomer signs in, is set up, opens a room with a private zone, and deletes the account", async () => {
  const { page } = walk;
  await page.getByRole("heading").first().waitFor();
  await page.evaluate(() => {
    const permissions = { notifications: "granted", microphone: "granted" } as const;
    window.__kiru.setPermissions({ ...permissions, camera: "granted" });
    window.__kiru.setGrants({ enabled: true, selected: true });
    return window.__kiru.storage.set("onboarded", "true");
  });
  // The values were written while the app was already running. The reload starts it again with
  // them, and it opens at the sign-in.
  await page.reload();
  await press("Continue with email");
  await field("Email").fill("leo@kiru.example");
  await field("Password").fill("firstday");
  await press("Sign in");

  await press("Type answers instead");
  await field("Your name").fill("Leo");
  await press("Continue");
  // Seven questions follow one another, and each answer is confirmed before the next is looked
  // for. The string is split at its commas, so no answer may contain one.
  for (const answer of "Man,Hindi-first,One-liners,Dry,None,Stay brief,Same voice".split(",")) {
    await press(answer);
    await press("Continue");
  }
  await press("Confirm");
  // Unlike the answers above, these three are chosen together and confirmed once.
  for (const room of ["Night sky", "Photography", "Plants & home"]) await press(room);
  await press("Continue");
  await heading("Leo").waitFor();

  await tab("Rooms").click();
  await press("Create a room");
  await field("Room name").fill("Rain on tin roofs");
  await press("Create");
  await heading("Rain on tin roofs").waitFor();
  await field("Message").fill("Mine is a shed.");
  await press("Send message");
  await page.getByText("Mine is a shed.").waitFor();
  await press("Create a private zone");
  await field("Zone name").fill("Who cooks");
  await press("Create");
  await page.getByText("Waiting for someone").waitFor();
  await press("Leave room");
  await button(/^Who cooks, /).waitFor();

  await back();
  await back();
  await tab("Home").click();
  await press("Open profile");
  await press("Open settings");
  await press("Delete account");
  // Deleting asks for the sign-in again, so the address and password must be those used at the
  // start.
  await press("I used email");
  await field("Email").fill("leo@kiru.example");
  await field("Password").fill("firstday");
  await press("Delete forever");
  await button("Continue with Google").waitFor();
});

test("somebody saves a link, notes and shares it, makes a friend, has a post analyzed, and tidies up", async () => {
  const { page, server } = walk;
  await comeHome(page, "asha@kiru.example");
  const LINK = "Forty false friends between two languages";
  await tab("Curatorix").click();
  await press(/^Collections/);
  await press("Share a link");
  await field("Link to share").fill("https://twotongues.example/false-friends");
  await press("Share link");
  await press(LINK);
  await field("Your note").fill("Read it with Amma");
  await back();
  await press(LINK);
  // The note was left without pressing any button to save it. `inputValue` reads only once, so the
  // text must be there as soon as the find opens again.
  expect(await field("Your note").inputValue()).toBe("Read it with Amma");
  await press("Share with a friend");
  await press("Share with Zoya Khan");
  // The button goes when the share is done, and only then does the walk step back.
  await button("Share with Zoya Khan").waitFor({ state: "detached" });
  await back();

  await page.evaluate(() => window.__kiru.openLink("kiru://friends/requests"));
  await press("Accept Meher Irani");
  await press("Friends");
  await button("Remove Meher Irani").waitFor();
  await back();

  await tab("Home").click();
  await press(/^Content Analyzer/);
  await field("Paste a link").fill("instagram.com/reel/monsoon-walk");
  await press("Analyze content");
  // The analysis may be running or already finished, and either will do. Both could match at once,
  // so `first` keeps the locator to one element.
  await page.getByRole("progressbar").or(heading("Mistakes")).first().waitFor();
  // Moving the server's time on by ten seconds spares the test that wait, but it has to come after
  // the analysis was asked for.
  server.advanceTime(10_000);
  await heading("Mistakes").waitFor();
  await press("Delete analysis");
  await heading("Content Analyzer").waitFor();
  await back();

  await tab("Curatorix").click();
  await press(/^Collections/);
  await press(LINK);
  await press("Archive or discard find");
  await heading("Curatorix").waitFor();
  await button(LINK).waitFor({ state: "detached" });
});
