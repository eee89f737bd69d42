/*
 * Covers writing in three situations: a draft in the app that is handed to a tool, a suggested
 * reply in a chat, and a verdict on a reply while the keyboard takes up part of a small screen.
 * The first runs in the app after signing in; the others open a single part on a bench page,
 * chosen by the address.
 */
import { eventually, signInAs, startWalk, type Walk } from "./walk";

let walk: Walk;
afterEach(() => walk.end());

const button = (name: string) => walk.page.getByRole("button", { name, exact: true });

test("a draft goes from line to line and to a tool, and all people can be reached", async () => {
  walk = await startWalk("/app.html?lab=on&screen=messages");
  const { page } = walk;
  await signInAs(page, "asha@kiru.example");
  const line = page.getByRole("textbox", { name: "Draft", exact: true });
  // Real key presses are needed here, as Enter has to open a new line and Backspace has to take
  // just that line away again. Filling the field would skip both.
  await line.click();
  await page.keyboard.type("i am late");
  await page.keyboard.press("Enter");
  await page.keyboard.press("Backspace");
  // A browser would have taken the letter too.
  expect(await line.inputValue()).toBe("i am late");

  await button("Grammar").click();
  await button("Fix").click();
  await page.getByText(/^"I'm late/).waitFor();
  await page.evaluate(() => window.__kiru.back());
  // The tool showed its own wording, but the draft stays as it was typed.
  expect(await line.inputValue()).toBe("i am late");
  await button("Open Grammar fix").waitFor();

  await button("View all people").click();
  await button("Load more people").waitFor();
  while (await button("Load more people").isVisible()) {
    const people = page.getByRole("button", { name: /^Open / });
    const count = await people.count();
    await button("Load more people").click();
    // nth counts from 0, so nth(count) is the first person who wasn't there before: with 20
    // listed, it waits for the 21st. Without this wait the loop would look at the button while the
    // next people are still on their way.
    await people.nth(count).waitFor();
  }
  await button("Open Zubin").click();
  await button("Open Zubin").waitFor({ state: "hidden" });
});

test("a suggestion answers a chat", async () => {
  walk = await startWalk(`/bench.html?${new URLSearchParams({ part: "A chat with suggestions" })}`);
  const { page } = walk;
  // The page may read the clipboard only with this leave, and the test reads it to see what was
  // copied.
  await page.context().grantPermissions(["clipboard-read", "clipboard-write"]);
  // Suggestions answer what has been read of the chat.
  await page.getByText("Are you free on Thursday to pack?").waitFor();
  await button("Suggest").click();
  await button("I'm in. Seven?").click();
  await button("Copy").click();
  await page.getByText("Copied").waitFor();
  const clipboard = () => page.evaluate(() => navigator.clipboard.readText());
  await eventually(async () => expect(await clipboard()).toBe("I'm in. Seven?"));

  const reply = page.getByRole("textbox", { name: "Reply to Kabir" });
  const height = async () => (await reply.boundingBox())?.height;
  await reply.fill("Yes.\n".repeat(9));
  // Nine lines stretch the field to 112 pixels, and emptying it must bring it back to 44, so its
  // height follows the text in both directions.
  expect(await height()).toBe(112);
  await reply.fill("");
  expect(await height()).toBe(44);
  expect(walk.complaints).toEqual([]);
});

test("on a small phone the verdict on a reply shows above the keyboard", async () => {
  walk = await startWalk(`/bench.html?${new URLSearchParams({ part: "A chat with suggestions" })}`);
  const { page } = walk;
  await page.setViewportSize({ width: 360, height: 640 });
  await page.evaluate(() => window.__kiru.showKeyboard(260));
  await page.getByRole("textbox", { name: "Reply to Kabir" }).fill("i am late");
  await button("Detect AI").click();
  await page.getByRole("button", { name: /^Reads human/ }).click();
  const isInSight = () =>
    page.getByText(/^Reads human/).evaluate((verdict) => {
      const { x, y, width, height } = verdict.getBoundingClientRect();
      // Asks what lies on top at the middle of the verdict: for a box at 20, 300 that is 100 wide
      // and 20 high, the point is 70, 310. Something covering it gives another element, and a
      // place off the screen gives null, so both count as out of sight.
      return document.elementFromPoint(x + width / 2, y + height / 2) === verdict;
    });
  await eventually(async () => expect(await isInSight()).toBe(true));
});
