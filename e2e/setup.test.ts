/*
 * These tests take a user from sign-in through the setup to Home: once by typed answers, once by a
 * voice interview, and once by putting the prompts off. They check the screens on the way, and the
 * first two also check what the server received or the phone stored. The helpers read walk when
 * they are called, so startAs has to run before them.
 */
import { failNextCall, signInAs, startWalk, type Walk } from "./walk";

const CATALOG = "**/api/v1/finds/rooms/catalog*";

let walk: Walk;
afterEach(() => walk.end());

const title = (name: string) => walk.page.getByRole("heading", { name, exact: true }).waitFor();
const press = (name: string) => walk.page.getByRole("button", { name, exact: true }).click();
const atHome = () => walk.page.getByRole("tab", { name: "Home" }).waitFor();

async function startAs(email: string) {
  walk = await startWalk();
  await walk.page.getByRole("heading").first().waitFor();
  // Notifications are granted before the sign-in, so that the setup that follows finds this
  // permission already given.
  await walk.page.evaluate(() => window.__kiru.setPermissions({ notifications: "granted" }));
  await signInAs(walk.page, email);
}

async function answerQuestions() {
  const { page } = walk;
  await press("Type answers instead");
  await page.getByRole("textbox", { name: "Your name" }).fill("Leo");
  await press("Continue");
  // The order is that of the questions, since each answer must be on the screen when its turn
  // comes. "Hindi-first" comes back at the end of the first test as the stored translation
  // language.
  for (const answer of [
    "Man",
    "Hindi-first",
    "One-liners",
    "Dry",
    "None",
    "Stay brief",
    "Same voice",
  ]) {
    await press(answer);
    await press("Continue");
  }
  await press("Confirm");
}

test("a newcomer comes through the whole setup, with the network gone on the way", async () => {
  await startAs("leo@kiru.example");
  await answerQuestions();

  await title("Enable accessibility");
  await press("Enable accessibility");
  const { page, server } = walk;
  await page.getByRole("switch", { name: "KIRU ZOLT" }).check();
  await press("Close settings");

  // The phone has given the grant, so the wizard has moved on by itself.
  await title("Access");
  await page.getByRole("switch", { name: "Mic optional" }).click();
  await press("Allow");
  await page.getByRole("switch", { name: "Mic optional", checked: true }).waitFor();

  // The failure has to be arranged before Continue is pressed, because that press leads to the
  // step that loads the catalogue.
  const letGo = await failNextCall(page, CATALOG, "Rooms are resting");
  await press("Continue");
  await page.getByText("Rooms are resting").waitFor();
  await press("Try again");
  letGo();
  for (const room of ["Night sky", "Photography", "Plants & home"]) await press(room);
  await press("Continue");
  await atHome();

  const joins = server.requests().filter(({ path }) => path.endsWith("/join"));
  // Three rooms were picked, so three joins must have succeeded. A refused, repeated or forgotten
  // one would change this list.
  expect(joins.map(({ status }) => status)).toEqual([200, 200, 200]);
  const stored = (key: string) => page.evaluate((name) => window.__kiru.storage.get(name), key);
  expect(await stored("interests_setup_done")).toBe("true");
  expect(await stored("profile_setup_done")).toBe("true");
  // The keyboard translates into the language that the newcomer writes in.
  expect(await stored("translate_languages")).toBe('["hindi"]');
});

test("a newcomer's talk with the interviewer becomes their persona", async () => {
  await startAs("leo@kiru.example");
  await press("Start voice onboarding");
  await press("Allow");

  const { page, server } = walk;
  // The words are those that the service made of the microphone's sound.
  await page
    .getByText("Mostly a plan for the weekend, who brings what, and where we meet.")
    .waitFor();
  await page.frameLocator("iframe").getByText("Tap Finish").waitFor();
  await press("Finish");
  await title("Enable accessibility");

  const saved = server.requests().find(({ path }) => path.endsWith("/onboard-voice"));
  // The pattern wants a line that opens with the greeting, then any number of whole lines, then a
  // later line of the user's that begins with "haan bhai, ". What the interviewer says in between
  // is left open.
  expect(saved?.body).toMatchObject({
    transcript: expect.stringMatching(
      /^\[You\] Hi, just call me Leo\.\n(.*\n)*\[You\] haan bhai, /m,
    ),
  });
});

test("a prompt that was left comes back at the next start, until it is to stay away", async () => {
  await startAs("asha@kiru.example");
  await title("Enable accessibility");
  await press("Later");
  await title("Access");
  await press("Skip");
  await atHome();

  // "Later" and "Skip" hold only for the running app, so both prompts are expected again after
  // this load.
  await walk.page.reload();
  await title("Enable accessibility");
  await press("Don't ask again");
  await title("Access");
  await press("Don't ask again");
  await atHome();

  // Both prompts have now been declined for good, and the app has to reach Home with no press at
  // all.
  await walk.page.reload();
  await atHome();
  expect(walk.complaints).toEqual([]);
});
